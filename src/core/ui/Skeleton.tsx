import {StyleSheet, View} from 'react-native';
import {Loader} from './Loader';
import {colors, space} from './tokens';

/** Grey blocks where a page's content will be, line by line: width, height, and how many stand side by side. */
export const Skeleton = ({lines}: {lines: readonly (readonly [width: number, height: number, count?: number])[]}) => (
  <View style={styles.page}>
    {lines.map(([width, height, count = 1], line) => (
      <View key={line} style={styles.line}>
        {Array.from({length: count}, (_, block) => (
          <Loader key={block} width={width} height={height} />
        ))}
      </View>
    ))}
  </View>
);

/** Grey blocks where rows with a face and some lines will be. */
export const FaceRows = ({rows, face, lines}: {rows: number; face: number; lines: readonly number[]}) => (
  <View style={styles.rows}>
    {Array.from({length: rows}, (_, row) => (
      <View key={row} style={styles.row}>
        <Loader width={face} height={face} style={styles.round} />
        <View style={styles.bubble}>
          {lines.map((width, line) => (
            <Loader key={line} width={width} height={8} />
          ))}
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  rows: {flexGrow: 1, gap: space.m, padding: space.m, backgroundColor: colors.white},
  row: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  round: {borderRadius: 50},
  bubble: {padding: space.s, alignItems: 'flex-start', borderWidth: 1, borderRadius: 10, borderColor: colors.line},
  page: {flexGrow: 1, alignItems: 'center', backgroundColor: colors.white},
  line: {flexDirection: 'row'},
});
