/*
 * Turns a lightly marked text into paragraphs and headings and sets them on a sheet below a
 * picture, with a button that leads back. `read` joins the lines within a paragraph and splits it
 * at `**`, which puts the bold parts at the odd places: "a **b** c" gives "a ", "b" and " c". A
 * paragraph that starts in bold gets an empty first part, so the count still holds.
 */
import {StyleSheet, Text, type ImageSourcePropType} from 'react-native';
import {goBack} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {SheetPage} from '../core/ui/SheetPage';
import {colors, font, space} from '../core/ui/tokens';

/** Blank lines part the paragraphs, "# " begins a heading, and what stands between ** is bold. */
const read = (text: string) =>
  text
    .trim()
    .split(/\n\s*\n/)
    .map(paragraph => ({
      heading: paragraph.startsWith('# '),
      parts: paragraph
        .replace(/^# /, '')
        .replace(/\s*\n\s*/g, ' ')
        .split('**'),
    }));

type Props = {title: string; picture: ImageSourcePropType; text: string; lineHeight: number};

/** A long text below its picture. */
export const TextPage = ({title, picture, text, lineHeight}: Props) => (
  <SheetPage picture={picture}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {read(text).map(({heading, parts}, place) => (
      <Text key={place} role={heading ? 'heading' : undefined} style={[styles.text, {lineHeight}, heading && styles.heading]}>
        {parts.map((part, index) =>
          index % 2 ? (
            <Text key={index} style={styles.bold}>
              {part}
            </Text>
          ) : (
            part
          ),
        )}
      </Text>
    ))}
    <Button caption="Back" onPress={goBack} />
  </SheetPage>
);

/**
 * `heading` is laid over `text`, so its left alignment replaces the justified one.
 */
const styles = StyleSheet.create({
  title: {fontSize: font.header, color: colors.primary},
  text: {fontSize: font.body, textAlign: 'justify', color: colors.text},
  heading: {marginTop: space.l, textAlign: 'left', fontWeight: 'bold'},
  bold: {fontWeight: 'bold'},
});
