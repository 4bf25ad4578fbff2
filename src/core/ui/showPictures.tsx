/*
 * Shows a row of pictures, one to a page, in a modal that `present` keeps up until it's closed.
 * The list moves between pages, while each picture handles its own pinching, dragging and double
 * taps. Whether a picture is enlarged is reported up to the viewer, which then stops the list from
 * scrolling, so that a finger moves the picture and not the page. Saving closes the viewer first
 * and then starts the download.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useState} from 'react';
import {FlatList, Modal, Pressable, StyleSheet, useWindowDimensions, View} from 'react-native';
import {Gesture, GestureDetector, GestureHandlerRootView} from 'react-native-gesture-handler';
import Animated, {runOnJS, useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {FileDownload} from '../device/saveFile';
import {Picture} from './Picture';
import {present} from './present';
import {colors, space} from './tokens';

type Options = {
  /** The one to begin with. */
  first?: number;
  /** For pictures that mustn't leave the app, such as identity cards. */
  noSaving?: boolean;
};

/** Shows pictures over the whole screen: swipe to the next, pinch or tap twice to zoom, press long to save. */
export const showPictures = (pictures: string[], options: Options = {}) =>
  present<void>(close => <PictureViewer pictures={pictures} {...options} close={close} />);

/**
 * `noSaving` takes away both ways to save, the long press and the button; a new way has to heed it
 * too.
 */
function PictureViewer({pictures, first = 0, noSaving, close}: Options & {pictures: string[]; close: () => void}) {
  const {width, height} = useWindowDimensions();
  const {top} = useSafeAreaInsets();
  // Index of the page in view, counted from 0, which the save button reads. It changes when a
  // swipe comes to rest: at a width of 400, an offset of 800 gives 2.
  const [place, setPlace] = useState(first);
  const [zoomed, setZoomed] = useState(false);
  const save = (picture: string) => {
    // The viewer's promise settles here, before the download has begun, so whoever waits for it
    // learns nothing of how the saving went.
    close();
    void FileDownload(picture);
  };
  return (
    <Modal transparent animationType="fade" onRequestClose={close}>
      <GestureHandlerRootView style={styles.page}>
        <FlatList
          horizontal
          pagingEnabled
          scrollEnabled={!zoomed}
          data={pictures}
          keyExtractor={(picture, index) => `${index} ${picture}`}
          initialScrollIndex={first}
          getItemLayout={(_, index) => ({length: width, offset: width * index, index})}
          onMomentumScrollEnd={({nativeEvent}) => setPlace(Math.round(nativeEvent.contentOffset.x / width))}
          showsHorizontalScrollIndicator={false}
          renderItem={({item}) => (
            <Pressable accessible={false} tabIndex={-1} onLongPress={noSaving ? undefined : () => save(item)} style={{width, height}}>
              <Zoomable picture={item} onZoom={setZoomed} />
            </Pressable>
          )}
        />
        <View style={[styles.buttons, {top: top + space.m}]}>
          {noSaving ? null : (
            <Pressable role="button" aria-label="ছবি সেভ করুন" hitSlop={space.m} onPress={() => save(pictures[place])}>
              <Ionicons name="download-outline" size={28} color={colors.white} />
            </Pressable>
          )}
          <Pressable role="button" aria-label="বন্ধ" hitSlop={space.m} onPress={close}>
            <Ionicons name="close" size={30} color={colors.white} />
          </Pressable>
        </View>
      </GestureHandlerRootView>
    </Modal>
  );
}

function Zoomable({picture, onZoom}: {picture: string; onZoom: (zoomed: boolean) => void}) {
  const [zoomed, setZoomed] = useState(false);
  const scale = useSharedValue(1),
    x = useSharedValue(0),
    y = useSharedValue(0);
  // Where the picture stood when a gesture began. Gesture events count from their own start, so
  // each update is worked out from this and not from the last value, which would add the same
  // movement again and again.
  const before = useSharedValue({scale: 1, x: 0, y: 0});
  const settled = (now: boolean) => {
    setZoomed(now);
    onZoom(now);
  };
  // Ends a pinch or a double tap: at normal size or below, the picture glides back to its place.
  // It runs on the UI thread, and React state can only be set from the JS thread, hence `runOnJS`.
  const rest = () => {
    'worklet';
    if (scale.value <= 1) {
      scale.value = withTiming(1);
      x.value = withTiming(0);
      y.value = withTiming(0);
    }
    runOnJS(settled)(scale.value > 1);
  };
  const remember = () => {
    'worklet';
    before.value = {scale: scale.value, x: x.value, y: y.value};
  };
  const pinch = Gesture.Pinch()
    .onStart(remember)
    .onUpdate(event => {
      // From 2.5, spreading the fingers threefold gives 7.5 and stops at 6. Below 1 nothing holds
      // it until `rest` brings it back.
      scale.value = Math.min(6, before.value.scale * event.scale);
    })
    .onEnd(rest);
  // Off at normal size, where a sideways swipe belongs to the list.
  const drag = Gesture.Pan()
    .enabled(zoomed)
    .onStart(remember)
    .onUpdate(event => {
      x.value = before.value.x + event.translationX;
      y.value = before.value.y + event.translationY;
    });
  const twice = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => {
      scale.value = scale.value > 1 ? 1 : 2.5;
      rest();
    });
  // Moving stands before scaling, so a drag of 10 points shifts the picture by 10 at whatever
  // zoom.
  const style = useAnimatedStyle(() => ({transform: [{translateX: x.value}, {translateY: y.value}, {scale: scale.value}]}));
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, drag, twice)}>
      <Animated.View style={[styles.picture, style]}>
        <Picture uri={picture} style={styles.picture} />
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: 'black'},
  picture: {width: '100%', height: '100%'},
  buttons: {position: 'absolute', right: space.l, flexDirection: 'row', gap: space.xl},
});
