import {createDrawerNavigator} from '@react-navigation/drawer';
import {useEffect, useState, type ReactNode} from 'react';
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

/** The side menu lies behind a closed drawer at the start, so it leaves the first screen its time. */
function Later({children}: {children: ReactNode}) {
  const [due, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), 500);
    return () => clearTimeout(timer);
  }, []);
  return due ? children : null;
}

/** The guest's drawer. */
export const DrawerNavigator = () => (
  <Drawer.Navigator backBehavior="history" screenOptions={options} drawerContent={() => <Later><GuestMenu /></Later>}>
    <Drawer.Screen name="Main" component={MainScreen} />
    {screens(guestRoutes)}
  </Drawer.Navigator>
);

/** The signed-in user's drawer. */
export const MainDrawerNavigator = () => (
  <Drawer.Navigator backBehavior="history" screenOptions={options} drawerContent={() => <Later><Sidebar /></Later>}>
    <Drawer.Screen name="Main" component={MainScreen} />
    {screens(memberRoutes)}
  </Drawer.Navigator>
);
