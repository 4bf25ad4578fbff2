import {createDrawerNavigator} from '@react-navigation/drawer';
import type {ReactNode} from 'react';
import type {RouteTable} from '../core/routes/routes';
import {useLater} from '../core/ui/covered';
import {Mishap} from '../core/ui/Mishap';
import {GuestMenu} from './GuestMenu';
import {Header} from './Header';
import {TabBar} from './TabBar';
import {opened} from './opened';
import {stackOf} from './RouteStack';
import {Sidebar} from './Sidebar';
import {guestRoutes, memberRoutes} from './table';

const Drawer = createDrawerNavigator();

// One element for good: opening a screen leaves the header below it as it is.
const shared = <Header />;

const screens = (routes: RouteTable) =>
  Object.entries(routes).map(([name, entry]) => (
    <Drawer.Screen
      key={name}
      name={name}
      getComponent={() => (entry.inner ? stackOf(entry.inner) : opened(entry))}
      options={{headerShown: entry.header === undefined, header: () => shared}}
    />
  ));

const options = {headerShown: false};

/** The side menu lies behind a closed drawer at the start, so it leaves the first screen its time. */
const Later = ({children}: {children: ReactNode}) => (useLater(500) ? <Mishap>{children}</Mishap> : null);

// One element for good: the drawer draws its menu anew whenever a screen opens.
const guestMenu = (
  <Later>
    <GuestMenu />
  </Later>
);
const memberMenu = (
  <Later>
    <Sidebar />
  </Later>
);

/** The guest's drawer. */
export const DrawerNavigator = () => (
  <Drawer.Navigator backBehavior="history" screenOptions={options} drawerContent={() => guestMenu}>
    <Drawer.Screen name="Main" component={TabBar} />
    {screens(guestRoutes)}
  </Drawer.Navigator>
);

/** The signed-in user's drawer. */
export const MainDrawerNavigator = () => (
  <Drawer.Navigator backBehavior="history" screenOptions={options} drawerContent={() => memberMenu}>
    <Drawer.Screen name="Main" component={TabBar} />
    {screens(memberRoutes)}
  </Drawer.Navigator>
);
