import {createNativeStackNavigator, type NativeStackNavigationOptions} from '@react-navigation/native-stack';
import type {UserStatus} from '../core/member/session';
import {route, type Header as HeaderKind, type RouteTable} from '../core/routes/routes';
import {colors, font} from '../core/ui/tokens';
import {Header} from './Header';
import {opened} from './opened';

const Stack = createNativeStackNavigator();

// One element for good: opening a screen leaves the header below it as it is.
const shared = <Header />;

const white = {headerStyle: {backgroundColor: colors.white}};
const looks: Record<'raised' | 'lined' | 'white' | 'plain', NativeStackNavigationOptions> = {
  raised: {...white, headerTintColor: '#000', headerShadowVisible: true},
  lined: {...white, headerTintColor: '#000', headerTitleStyle: {fontSize: font.title}},
  white,
  plain: {},
};

export function headerOptions(header: HeaderKind = 'shared'): NativeStackNavigationOptions {
  if (header === 'none') return {headerShown: false};
  if (header === 'shared') return {header: () => shared};
  return {...looks[header.look], title: header.title, headerTitleAlign: header.centred ? 'center' : 'left'};
}

/** Routes of which one lies over the other. Each loads its screen when it's opened. */
export const RouteStack = ({routes, first, bare}: {routes: RouteTable; first: string; bare?: boolean}) => (
  <Stack.Navigator initialRouteName={first} screenOptions={{headerShown: !bare}}>
    {Object.entries(routes).map(([name, entry]) => (
      <Stack.Screen
        key={name}
        name={name}
        getComponent={() => opened(entry)}
        getId={entry.needs && (({params}) => JSON.stringify(entry.needs!.map(need => (params as Record<string, unknown>)?.[need])))}
        options={bare ? undefined : headerOptions(entry.header)}
      />
    ))}
  </Stack.Navigator>
);

/** A route of a drawer that is a stack of its own. */
export const stackOf = (first: string, routes: RouteTable, status?: UserStatus) =>
  route({screen: () => () => <RouteStack routes={routes} first={first} />, header: 'none', inner: {first, routes, status}});
