import {StyleSheet, View} from 'react-native';
import {Loader} from './Loader';
import {colors} from './tokens';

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

const styles = StyleSheet.create({
  page: {flexGrow: 1, alignItems: 'center', backgroundColor: colors.white},
  line: {flexDirection: 'row'},
});
