import {useContext, useState, type ReactElement, type ReactNode} from 'react';
import {Platform, Pressable, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {Gesture, GestureDetector, GestureHandlerRootView, PointerType} from 'react-native-gesture-handler';
import {useZoomed} from '../device/useZoomed';
import {Count} from './Count';
import {TabOpen} from './inView';
import {Upright} from './Scroll';
import {colors, font, space} from './tokens';

export type Tab = {
  title: string;
  /** How much waits there. */
  badge?: number;
  draw: (above?: ReactElement) => ReactElement;
};

type Props = {
  tabs: readonly Tab[];
  /** What stands above the titles and scrolls away with them, so that a small phone has room for the tab: each draws it, as `above` of its page. */
  above?: ReactElement;
  /** For a screen that chooses the tab itself; it then hears of the taps, too. */
  open?: number;
  onOpen?: (place: number) => void;
  /** Whether a sideways swipe leads to the neighbour, too. */
  swipes?: boolean;
};

// A browser would take every touch on a list for scrolling.
const touchAction = 'pan-y pinch-zoom' as 'pan-y';
const upright = Platform.OS === 'web' ? ({touchAction} as ViewStyle) : undefined;

type SwipedProps = {onSwipe: (step: number) => void; children: ReactNode};

/** So far a finger goes sideways for a swipe. */
const FAR = 30;
/**
 * Where it came down, and how far it had gone when that became a swipe. The gesture itself counts from there: taken
 * back, it would lead to the opposite side. In an object, since the gesture's functions get a copy of whatever else
 * stands here.
 */
const finger = {down: 0, gone: 0};
/** Scrolling, and rows that move sideways themselves, begin before a swipe does, and end it. A mouse selects texts. */
const sideways = (onSwipe: SwipedProps['onSwipe']) =>
  Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-FAR, FAR])
    .failOffsetY([-15, 15])
    .onBegin(({absoluteX}) => void (finger.down = absoluteX))
    // Of several fingers the place is their middle, which jumps with each that comes or goes.
    .onStart(({absoluteX, numberOfPointers}) => void (finger.gone = numberOfPointers === 1 ? absoluteX - finger.down : 0))
    .onEnd(({translationX, pointerType}, whole) => {
      const way = finger.gone + translationX;
      if (whole && pointerType !== PointerType.MOUSE && Math.abs(way) >= FAR) onSwipe(-Math.sign(way));
    });

function Swiped({onSwipe, children}: SwipedProps) {
  // Then a finger moves the page.
  const zoomed = useZoomed();
  const swipe = sideways(onSwipe).enabled(!zoomed);
  return (
    <GestureHandlerRootView style={styles.page}>
      <GestureDetector gesture={swipe} touchAction={touchAction} userSelect="auto">
        <View style={styles.page}>
          <Upright value={zoomed ? undefined : upright}>{children}</Upright>
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

/** Pages side by side under a row of titles. One is drawn when it's first opened, and then stays as it was left. */
export function Tabs({tabs, above, open: chosen, onOpen, swipes}: Props) {
  const [tapped, setTapped] = useState(0);
  const open = chosen ?? tapped;
  const [opened, setOpened] = useState([open]);
  if (!opened.includes(open)) setOpened([...opened, open]);
  const around = useContext(TabOpen);
  const choose = (place: number) => {
    setTapped(place);
    onOpen?.(place);
  };
  const titles = (
    <View role="tablist" style={styles.bar}>
      {tabs.map(({title, badge}, place) => (
        <Pressable
          key={title}
          role="tab"
          aria-selected={place === open}
          onPress={() => choose(place)}
          style={[styles.tab, place === open && styles.open]}>
          <Text style={[styles.title, place === open && styles.chosen]}>{title}</Text>
          <Count of={badge} />
        </Pressable>
      ))}
    </View>
  );
  const pages = tabs.map(({title, draw}, place) =>
    opened.includes(place) ? (
      <View key={title} style={place === open ? styles.page : styles.behind}>
        <TabOpen value={around && place === open}>
          {draw(
            above && (
              <>
                {above}
                {titles}
              </>
            ),
          )}
        </TabOpen>
      </View>
    ) : null,
  );
  return (
    <View style={styles.page}>
      {above ? null : titles}
      {swipes ? (
        <Swiped onSwipe={step => tabs[open + step] && choose(open + step)}>{pages}</Swiped>
      ) : (
        <View style={styles.page}>{pages}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1},
  // A browser forgets how far a list was scrolled once it takes no room.
  behind: Platform.OS === 'web' ? ({...StyleSheet.absoluteFill, visibility: 'hidden'} as ViewStyle) : {display: 'none'},
  bar: {flexDirection: 'row', backgroundColor: colors.white},
  // Each is as wide as its title asks for: equal parts would run into one another on a narrow phone.
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    borderBottomWidth: 3,
    borderBottomColor: colors.line,
  },
  open: {borderBottomColor: colors.accent},
  title: {flexShrink: 1, textAlign: 'center', fontSize: font.body, fontWeight: 'bold', color: colors.text},
  chosen: {color: colors.accent},
});
