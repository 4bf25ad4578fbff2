import {StyleSheet, View} from 'react-native';
import {Loader} from '../core/ui/Loader';

/** Stands where the home screen will be. */
export const HomeSkeleton = () => (
  <View style={styles.page}>
    <Loader width={330} height={130} />
    {[0, 1].map(row => (
      <View key={row} style={styles.row}>
        {[0, 1, 2, 3].map(tile => (
          <Loader key={tile} width={70} height={70} />
        ))}
      </View>
    ))}
    <Loader width={330} height={160} />
  </View>
);

const styles = StyleSheet.create({
  page: {alignItems: 'center', padding: 8},
  row: {flexDirection: 'row'},
});
