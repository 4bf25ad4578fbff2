import {createContext, useCallback, useContext, useRef, type RefObject} from 'react';
import {ScrollView, type ScrollViewProps, type Text, type View, type ViewStyle} from 'react-native';

type Piece = RefObject<Text | null>;

/** Moves what scrolls around a piece until the piece is in view. */
export const ComeIntoView = createContext<(piece: Piece) => void>(() => {});

/** The style of what scrolls up and down where a sideways swipe leads on. */
export const Upright = createContext<ViewStyle | undefined>(undefined);

/** What a hint belongs to stands above it, a photo being the tallest. */
const ROOM_ABOVE = 220;

/** A scrolled part of a screen that can bring what stands in it into view. */
export function Scroll(props: ScrollViewProps) {
  const scroll = useRef<ScrollView & {getInnerViewRef?: () => View}>(null);
  const come = useCallback(({current: piece}: Piece) => {
    const content = scroll.current?.getInnerViewRef?.();
    if (content) piece?.measureLayout(content, (_, top) => scroll.current?.scrollTo({y: Math.max(top - ROOM_ABOVE, 0)}));
  }, []);
  return (
    <ComeIntoView value={come}>
      <ScrollView {...props} ref={scroll} style={[useContext(Upright), props.style]} />
    </ComeIntoView>
  );
}
