/*
 * Draws square map pictures around a centre and turns drags and taps into a new centre. The caller
 * holds the centre; zoom, box size and the running drag are kept here. A moving finger only shifts
 * the drawn layer, and its release hands the new position to `onMove`, so the map stays moved only
 * if the caller passes that back as `centre`.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {memo, useMemo, useState} from 'react';
import {PanResponder, Pressable, StyleSheet, Text, View} from 'react-native';
import {settings} from '../../settings';
import type {Position} from '../device/location';
import {Image} from '../ui/Image';
import {colors, depth, font, radius, space} from '../ui/tokens';

/** The side of one picture; at each zoom twice as many of them span the world. */
const SIDE = 256;
const [FARTHEST, NEAREST] = [7, 18];

type Point = {x: number; y: number};

/** Where a position lies on the square map of the world, whose side is `size`, and back. */
function onMap({latitude, longitude}: Position, size: number): Point {
  // Web Mercator, with y growing southwards: at size 256, latitude 0 and longitude 90 give x 192
  // and y 128. At the poles y is infinite.
  const sine = Math.sin((latitude * Math.PI) / 180);
  return {x: (longitude / 360 + 0.5) * size, y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * size};
}
const onEarth = ({x, y}: Point, size: number): Position => ({
  latitude: (Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / size))) * 180) / Math.PI,
  longitude: (x / size - 0.5) * 360,
});

type Props = {centre: Position; /** Where the phone is, if it tells. */ own?: Position | null; onMove: (centre: Position) => void};

/** A map that is drawn from pictures, with a pin on its middle. Drag it, or tap the point that is to be the middle. */
export function TileMap({centre, own, onMove}: Props) {
  const [zoom, setZoom] = useState(16);
  // Zero until the first layout, when the grid comes to one picture at most.
  const [{width, height}, setBox] = useState({width: 0, height: 0});
  const [drag, setDrag] = useState<Point>({x: 0, y: 0});

  // A drag renders anew but changes none of the dependencies, so the same responder goes on adding
  // up dx and dy until the release.
  const gestures = useMemo(() => {
    const size = SIDE * 2 ** zoom;
    const {x, y} = onMap(centre, size);
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderMove: (_, {dx, dy}) => setDrag({x: dx, y: dy}),
      onPanResponderRelease: ({nativeEvent: {locationX, locationY}}, {dx, dy}) => {
        // Counts the distance between start and end: (3, 4) makes 5 and is a tap, (6, 0) is a
        // drag.
        const tapped = Math.hypot(dx, dy) < 6;
        // Left standing, the offset would shift the newly centred map a second time.
        setDrag({x: 0, y: 0});
        // In a box 300 wide, a tap at 200 moves the centre 50 to the right; a drag 40 to the right
        // moves it 40 to the left.
        onMove(onEarth(tapped ? {x: x + locationX - width / 2, y: y + locationY - height / 2} : {x: x - dx, y: y - dy}, size));
      },
      // When something else takes the gesture over, the map slides back and the centre stays.
      onPanResponderTerminate: () => setDrag({x: 0, y: 0}),
    }).panHandlers;
  }, [centre, onMove, zoom, width, height]);

  // The shifted layer takes no touches, so `locationX` and `locationY` count from the corner of
  // the still view around it. The pin lets touches through as well.
  return (
    <View style={styles.map}>
      <View aria-label="ম্যাপ" onLayout={({nativeEvent}) => setBox(nativeEvent.layout)} style={StyleSheet.absoluteFill} {...gestures}>
        <View pointerEvents="none" style={{transform: [{translateX: drag.x}, {translateY: drag.y}]}}>
          <Tiles centre={centre} zoom={zoom} width={width} height={height} />
          {own ? <Own at={own} centre={centre} zoom={zoom} width={width} height={height} /> : null}
        </View>
      </View>
      <View pointerEvents="none" style={styles.middle}>
        <Ionicons name="location" size={PIN} color={colors.danger} style={styles.pin} />
      </View>
      <View style={styles.buttons}>
        <Zoom icon="add" label="বড় করুন" onPress={() => setZoom(Math.min(zoom + 1, NEAREST))} />
        <Zoom icon="remove" label="ছোট করুন" onPress={() => setZoom(Math.max(zoom - 1, FARTHEST))} />
      </View>
      <Text style={styles.credit}>{settings.mapCredit}</Text>
    </View>
  );
}

const Zoom = ({icon, label, onPress}: {icon: 'add' | 'remove'; label: string; onPress: () => void}) => (
  <Pressable role="button" aria-label={label} onPress={onPress} style={styles.zoom}>
    <Ionicons name={icon} size={24} color={colors.accent} />
  </Pressable>
);

/** Which part of the world is in view. */
type Part = {centre: Position; zoom: number; width: number; height: number};

const Own = ({at, centre, zoom, width, height}: Part & {at: Position}) => {
  const [own, middle] = [at, centre].map(place => onMap(place, SIDE * 2 ** zoom));
  return <View style={[styles.own, {left: width / 2 + own.x - middle.x, top: height / 2 + own.y - middle.y}]} />;
};

/**
 * Memoised because each step of a drag renders the map, while these props stay the same.
 */
const Tiles = memo(function Tiles({centre, zoom, width, height}: Part) {
  const middle = onMap(centre, SIDE * 2 ** zoom);
  const [left, top] = [middle.x - width / 2, middle.y - height / 2];
  const numbers = (from: number, length: number) => {
    const first = Math.floor(from / SIDE);
    // From 1000 over a length of 300 it gives 3, 4 and 5, which cover 768 to 1536.
    return Array.from({length: Math.ceil((from + length) / SIDE) - first}, (_, place) => first + place);
  };
  // With `left` at 1000, column 3 starts at -232 and the map's edge cuts it. Pictures still in
  // view after a move keep their keys and only shift.
  return numbers(top, height).flatMap(y =>
    numbers(left, width).map(x => (
      <Image
        key={`${zoom}/${x}/${y}`}
        source={{uri: settings.mapTiles.replace('{z}', `${zoom}`).replace('{x}', `${x}`).replace('{y}', `${y}`)}}
        style={[styles.tile, {left: x * SIDE - left, top: y * SIDE - top}]}
      />
    )),
  );
});

/**
 * As a negative top margin it lifts the icon by its own height, so that its lower end marks the
 * middle.
 */
const PIN = 44;
const DOT = 18;

const styles = StyleSheet.create({
  map: {height: 420, flexShrink: 1, overflow: 'hidden', borderRadius: radius.m, backgroundColor: colors.blank},
  tile: {position: 'absolute', width: SIDE, height: SIDE},
  own: {
    position: 'absolute',
    width: DOT,
    height: DOT,
    margin: -DOT / 2,
    borderWidth: 3,
    borderRadius: DOT,
    borderColor: colors.white,
    backgroundColor: colors.action,
  },
  middle: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
  pin: {marginTop: -PIN},
  buttons: {position: 'absolute', right: space.s, bottom: space.s, gap: space.s},
  zoom: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.m,
    backgroundColor: colors.white,
    ...depth.card,
  },
  credit: {position: 'absolute', left: space.xs, bottom: space.xs, fontSize: font.tiny, color: colors.text},
});
