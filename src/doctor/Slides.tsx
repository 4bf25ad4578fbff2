import {useEffect, useState} from 'react';
import {StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {Banner} from '../core/ui/Banner';
import {useInFront} from '../core/ui/inView';
import {colors, space} from '../core/ui/tokens';

type Slide = {picture: ImageSourcePropType; label: string};

/** Pictures that follow one another by themselves, while somebody can see them. */
export function Slides({slides}: {slides: readonly Slide[]}) {
  const [place, setPlace] = useState(0);
  const front = useInFront();
  useEffect(() => {
    if (!front) return;
    const timer = setInterval(() => setPlace(now => (now + 1) % slides.length), 4000);
    return () => clearInterval(timer);
  }, [front, slides]);
  return (
    <View>
      <Banner {...slides[place]} height={170} />
      <View style={styles.dots}>
        {slides.map(({label}, at) => (
          <View key={label} style={[styles.dot, at === place && styles.on]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dots: {position: 'absolute', bottom: space.l, width: '100%', flexDirection: 'row', justifyContent: 'center', gap: space.xs},
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: colors.border},
  on: {backgroundColor: colors.primary},
});
