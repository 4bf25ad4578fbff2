/*
 * Builds the bottom tabs: four that depend on the intro videos and a fifth that depends on whether
 * the user is staff. `TabBar` gathers the user, the intro state and the counters, and shows a
 * waiting page until the intro state is known. Most tabs hold a stack made by `stackIn`, with
 * `FollowRecord` beside it to start the stack over when its first page changes. The end of the
 * intro gives the gated tabs new keys, which replaces them with their real screens.
 */
import Entypo from '@expo/vector-icons/Entypo';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import Ionicons from '@expo/vector-icons/Ionicons';
import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {CommonActions, useIsFocused, useNavigation, useRoute, type NavigationState} from '@react-navigation/native';
import {useEffect, useRef, type ComponentType} from 'react';
import {PixelRatio, StyleSheet, View} from 'react-native';
import {useUser} from '../core/member/session';
import {useBubbles} from '../core/messages/bubbles';
import {Message} from '../core/ui/Message';
import {colors, font, screenWidth} from '../core/ui/tokens';
import {HomeSkeleton} from '../home/HomeSkeleton';
import {Header} from './Header';
import {useIntroVideos} from './introVideos';
import {useLocationReport} from './locationReport';
import {opened} from './opened';
import {RouteStack} from './RouteStack';
import {alsoIn, mainRoutes, tabs} from './table';
import {useUnreadChats} from './unreadChats';

const Tabs = createBottomTabNavigator();

/**
 * `screen` hands back a component instead of being one, because it goes to the navigator as
 * `getComponent`, which is asked only when the screen is needed.
 */
type Tab = {
  name: string;
  label: string;
  icon: (props: {color: string; size: number}) => React.ReactElement;
  badge?: number;
  screen: () => ComponentType<any>;
};

const MainStackNavigator = () => <RouteStack routes={mainRoutes} first="Home" />;
/** A tab begins anew once the member's record has given it another first page. It waits until it's left: it may be telling how the payment went. */
function FollowRecord({first}: {first: () => string}) {
  // The result isn't used: the call draws this part again when the record changes, so that `first`
  // is asked anew.
  useUser();
  const now = first();
  const open = useIsFocused();
  const {key} = useRoute();
  const navigation = useNavigation();
  // The page that the stack last began with. It's a ref because changing it needs no new drawing.
  const begun = useRef(now);
  useEffect(() => {
    // A change that comes while the tab is open isn't lost: `open` is among the dependencies, so
    // the effect runs again on leaving. If the first page has changed back by then, nothing is
    // reset.
    if (open || begun.current === now) return;
    begun.current = now;
    // Looks up the stack nested in this tab. With its key as `target` the reset reaches that stack
    // alone and not the tab navigator around it.
    const stack = (navigation.getState() as NavigationState).routes.find(tab => tab.key === key)?.state?.key;
    if (stack) navigation.dispatch({...CommonActions.reset({routes: [{name: now}]}), target: stack});
  }, [navigation, key, open, now]);
  return null;
}

/** The screens of the professional tab have bars of their own. */
const stackIn = (name: keyof typeof tabs) =>
  function TabStack() {
    // `FollowRecord` stands beside the stack and not in one of its screens, so its focus and route
    // are those of the tab.
    return (
      <>
        <RouteStack routes={alsoIn(tabs[name].also)} first={tabs[name].first()} bare={name === 'Professional'} />
        <FollowRecord first={tabs[name].first} />
      </>
    );
  };
// Each a component for good: another one would draw its tab anew.
const ProfessionalStack = stackIn('Professional');
const CourseStack = stackIn('Course');
const AffiliateStack = stackIn('Affiliate');
const AdminStack = stackIn('Admin');
const ChatStack = stackIn('Live Chat');

/**
 * Undefined leaves the badge away, where a 0 would be drawn: 3 stays 3, while 0 and a missing
 * count give none.
 */
const count = (badge?: number) => (Number(badge) > 0 ? badge : undefined);

/** The tabs. Until the user has watched the intro videos, the business home stands on the first four and plays them. */
export function TabBar() {
  // These hooks all stand above the early return below, since React needs the same calls in the
  // same order at each drawing.
  const user = useUser();
  const intro = useIntroVideos();
  const {counts} = useBubbles();
  const unread = useUnreadChats(user?.id);
  useLocationReport(user?.id);

  // Undefined means not known yet, unlike false, which shuts the gate. Without this wait a user
  // who has seen the videos could get the gate first.
  if (intro.watched === undefined) return <Waiting failed={intro.failed} retry={intro.reload} />;

  const staff = Number(user?.isAdmin) === 1;
  const gated: Tab[] = [
    {
      name: 'MainStack',
      label: 'হোম',
      icon: props => <Ionicons name="home-outline" {...props} />,
      screen: () => MainStackNavigator,
    },
    {
      name: 'Professional',
      label: 'প্রফেশনাল',
      icon: props => <FontAwesome5 name="user-tie" {...props} />,
      badge: counts.total,
      screen: () => ProfessionalStack,
    },
    {name: 'Course', label: 'কোর্স', icon: props => <FontAwesome name="book" {...props} />, screen: () => CourseStack},
    {name: 'Affiliate', label: 'ফ্রিল্যান্সার', icon: props => <FontAwesome5 name="users" {...props} />, screen: () => AffiliateStack},
  ];
  // The fifth tab isn't gated, and the unread count goes on whichever of the two is chosen.
  const own: Tab = staff
    ? {name: 'Admin', label: 'এডমিন', icon: props => <Ionicons name="cloud-upload-outline" {...props} />, screen: () => AdminStack}
    : {name: 'Live Chat', label: 'লাইভ চ্যাট', icon: props => <Entypo name="chat" {...props} />, screen: () => ChatStack};
  const home = () => opened(mainRoutes.affiliate);

  // Once the videos are watched, the key "Course false" becomes "Course true" and that tab starts
  // over. The fifth keeps its plain name as key and so outlives the change.
  return (
    <Tabs.Navigator screenOptions={options} safeAreaInsets={{bottom: 0}}>
      {gated.map(tab => tabScreen(tab, intro.watched ? tab.screen : home, `${tab.name} ${intro.watched}`, !intro.watched))}
      {tabScreen({...own, badge: unread}, own.screen, own.name)}
    </Tabs.Navigator>
  );
}

/**
 * `headerShown` is set only behind the gate, where the home page stands without a stack; otherwise
 * the screens of the stack settle their own bars.
 */
const tabScreen = ({name, label, icon, badge}: Tab, screen: Tab['screen'], key: string, headerShown = false) => (
  <Tabs.Screen
    key={name}
    name={name}
    // Another key makes another tab: what the tab showed behind the gate is gone with it.
    navigationKey={key}
    getComponent={screen}
    options={{tabBarLabel: label, tabBarIcon: icon, tabBarBadge: count(badge), headerShown, header: () => <Header />}}
  />
);

/**
 * Brings its own `Header`, as there is no navigator yet to draw one.
 */
const Waiting = ({failed, retry}: {failed: boolean; retry: () => unknown}) => (
  <View style={styles.fill}>
    <Header />
    {failed ? <Message text="সার্ভারের সাথে যোগাযোগ করা যাচ্ছে না। ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।" retry={retry} /> : <HomeSkeleton />}
  </View>
);

const styles = StyleSheet.create({fill: {flex: 1, backgroundColor: colors.white}});

/**
 * The caption size is divided by the phone's font scale, which the system multiplies in again. At
 * a width of 360 the limit is 14.4; with a scale of 1.5 it becomes 9.6, which again shows as 14.4.
 */
const options = {
  headerShown: false,
  tabBarStyle: {height: 60, backgroundColor: colors.primary, borderTopColor: colors.primary},
  // Larger letters grow as far as the longest caption has room.
  tabBarLabelStyle: {fontSize: Math.min(font.tiny, (0.04 * screenWidth) / PixelRatio.getFontScale())},
  tabBarActiveTintColor: colors.highlight,
  tabBarInactiveTintColor: colors.white,
  tabBarBadgeStyle: {backgroundColor: 'blue', color: colors.white},
};
