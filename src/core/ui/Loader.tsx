import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {colors, radius, scale} from './tokens';

type Props = {
  /** In the units of `scale`. */
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
  view1Style?: StyleProp<ViewStyle>;
  view2Style?: StyleProp<ViewStyle>;
};

/** A grey block where a text, a picture or a button will be. It stands still: a hundred that move would slow the phone. */
export const Loader = ({width, height, style, view1Style, view2Style}: Props) => (
  <View style={[view1Style, styles.outer]}>
    <View style={[view2Style, styles.inner]}>
      <View style={[styles.block, {width: scale(width), height: scale(height)}, style]} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  outer: {marginTop: 5},
  inner: {alignItems: 'center', justifyContent: 'center', padding: 2},
  block: {borderRadius: radius.s, backgroundColor: colors.blank},
});
