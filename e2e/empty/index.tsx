/*
 * Registers an app that draws nothing for 1.5 seconds and then a drawer around tabs around a
 * stack, with plain texts as screens. It keeps no state but whether it's still waiting.
 */
import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {createDrawerNavigator} from '@react-navigation/drawer';
import {NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {registerRootComponent} from 'expo';
import {useEffect, useState} from 'react';
import {Text} from 'react-native';

const Drawer = createDrawerNavigator();
const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();

const First = () => <Text>First screen</Text>;
const Second = () => <Text>Second screen</Text>;
const Main = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Home" component={Pages} />
    <Tabs.Screen name="Other" component={Second} />
  </Tabs.Navigator>
);
/**
 * `Main` names this before it's declared, which works because `Main` reads it only when it's
 * rendered, after the module has run.
 */
const Pages = () => (
  <Stack.Navigator>
    <Stack.Screen name="First" component={First} />
  </Stack.Navigator>
);

/** The navigators of the app with nothing in them, behind a splash screen that stands as long. */
function Empty() {
  const [waiting, setWaiting] = useState(true);
  // `void` makes the effect return nothing; React would otherwise take the timer's id for a
  // cleanup. The empty list starts the timer once.
  useEffect(() => void setTimeout(() => setWaiting(false), 1500), []);
  if (waiting) return null;
  return (
    <NavigationContainer>
      <Drawer.Navigator screenOptions={{headerShown: false}}>
        <Drawer.Screen name="Main" component={Main} />
      </Drawer.Navigator>
    </NavigationContainer>
  );
}

registerRootComponent(Empty);
