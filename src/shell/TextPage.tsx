import {Image, ScrollView, StyleSheet, Text, View, type ImageSourcePropType} from 'react-native';
import {goBack} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {colors, depth, font, radius, space} from '../core/ui/tokens';
import {Motion} from './Motion';

/** Blank lines part the paragraphs, "# " begins a heading, and what stands between ** is bold. */
const read = (text: string) =>
  text.trim().split(/\n\s*\n/).map(paragraph => ({
    heading: paragraph.startsWith('# '),
    parts: paragraph.replace(/^# /, '').replace(/\s*\n\s*/g, ' ').split('**'),
  }));

type Props = {title: string; picture: ImageSourcePropType; text: string; lineHeight: number};

/** A long text on a sheet that slides up below its picture. */
export const TextPage = ({title, picture, text, lineHeight}: Props) => (
  <View style={styles.page}>
    <View style={styles.top}>
      <Image source={picture} resizeMode="contain" style={styles.picture} />
    </View>
    <Motion from={{y: 600}} duration={500} style={styles.sheet}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title}>{title}</Text>
        {read(text).map(({heading, parts}, place) => (
          <Text key={place} role={heading ? 'heading' : undefined} style={[styles.text, {lineHeight}, heading && styles.heading]}>
            {parts.map((part, index) => (index % 2 ? <Text key={index} style={styles.bold}>{part}</Text> : part))}
          </Text>
        ))}
        <Button caption="Back" onPress={goBack} />
      </ScrollView>
    </Motion>
  </View>
);

const styles = StyleSheet.create({
  page: {flex: 1, overflow: 'hidden', backgroundColor: colors.white},
  top: {flex: 1, paddingVertical: space.s},
  picture: {width: '100%', height: '100%'},
  sheet: {flex: 2, borderTopLeftRadius: radius.sheet, borderTopRightRadius: radius.sheet, backgroundColor: colors.white, ...depth.sheet},
  content: {gap: space.m, padding: space.xl},
  title: {fontSize: font.header, color: colors.primary},
  text: {fontSize: font.body, textAlign: 'justify', color: colors.text},
  heading: {marginTop: space.l, textAlign: 'left', fontWeight: 'bold'},
  bold: {fontWeight: 'bold'},
});
