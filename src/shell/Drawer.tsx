import {createDrawerNavigator} from '@react-navigation/drawer';
import type {RouteTable} from '../core/routes';
import {GuestMenu} from './GuestMenu';
import {MainScreen} from './MainScreen';
import {Sidebar} from './Sidebar';
import {guestRoutes, memberRoutes} from './table';
import {opened} from './opened';

const Drawer = createDrawerNavigator();

const screens = (routes: RouteTable) =>
  Object.entries(routes).map(([name, entry]) => <Drawer.Screen key={name} name={name} getComponent={() => opened(entry)} />);

const options = {headerShown: false};

/** The guest's drawer. */
export const DrawerNavigator = () => (
  <Drawer.Navigator backBehavior="history" screenOptions={options} drawerContent={() => <GuestMenu />}>
    <Drawer.Screen name="Main" component={MainScreen} />
    {screens(guestRoutes)}
  </Drawer.Navigator>
);

/** The signed-in user's drawer. */
export const MainDrawerNavigator = () => (
  <Drawer.Navigator backBehavior="history" screenOptions={options} drawerContent={() => <Sidebar />}>
    <Drawer.Screen name="Main" component={MainScreen} />
    {screens(memberRoutes)}
  </Drawer.Navigator>
);
