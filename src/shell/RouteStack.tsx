import {createNativeStackNavigator, type NativeStackNavigationOptions} from '@react-navigation/native-stack';
import type {Header as HeaderKind, Inner, Route, RouteTable} from '../core/routes/routes';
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

/** What tells one screen of a route from another. */
function markOf({needs, mark}: Route) {
  if (!needs && !mark) return undefined;
  return ({params}: {params?: object}) => {
    const given = {...params} as Record<string, unknown>;
    return JSON.stringify(mark ? mark(given) : needs!.map(need => given[need])) ?? '';
  };
}

type Props = {
  routes: RouteTable;
  first: string;
  /** Its screens have no bar but one of their own, unless they're `headed`. */
  bare?: boolean;
};

/** Routes of which one lies over the other. Each loads its screen when it's opened. */
export const RouteStack = ({routes, first, bare}: Props) => (
  <Stack.Navigator initialRouteName={first}>
    {Object.entries(routes).map(([name, entry]) => (
      <Stack.Screen
        key={name}
        name={name}
        getComponent={() => opened(entry)}
        getId={markOf(entry)}
        options={headerOptions(bare && !entry.headed && typeof entry.header !== 'object' ? 'none' : entry.header)}
      />
    ))}
  </Stack.Navigator>
);

const made = new Map<Inner, () => React.ReactElement>();

/** The component of a route that is a stack of its own: the same one each time. */
export function stackOf(inner: Inner) {
  const known = made.get(inner) ?? (() => <RouteStack routes={inner.routes} first={inner.first} />);
  made.set(inner, known);
  return known;
}
