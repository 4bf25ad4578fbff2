import {useState} from 'react';
import {ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {Image} from './Image';
import {Message} from './Message';
import {colors, radius} from './tokens';

/** Twice the screen's own pixels, for those who look closer. */
const sharp = {resizeMultiplier: 2};

/** A picture that people open to read it, such as a slip. It shows that it's on its way, and offers another try when it doesn't arrive. */
export function Picture({uri, style}: {uri: string; style?: StyleProp<ViewStyle>}) {
  const [state, setState] = useState<'waits' | 'there' | 'failed'>('waits');
  return (
    <View style={[styles.frame, style]}>
      {state === 'failed' ? (
        <View style={styles.failed}>
          <Message text="ছবিটি দেখানো যাচ্ছে না।" retry={() => setState('waits')} />
        </View>
      ) : (
        <Image
          source={{uri}}
          {...sharp}
          resizeMode="contain"
          onLoad={() => setState('there')}
          onError={() => setState('failed')}
          style={styles.picture}
        />
      )}
      {state === 'waits' ? <ActivityIndicator size="large" color={colors.accent} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {justifyContent: 'center'},
  picture: {width: '100%', height: '100%'},
  failed: {alignSelf: 'center', borderRadius: radius.m, backgroundColor: colors.white},
});
