/*
 * Lays out a gradient head with a title and lines of text, and a white panel for the children
 * below it. Each line is its own key, so the lines given must differ.
 */
import {LinearGradient} from 'expo-linear-gradient';
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Page} from '../core/ui/Page';
import {colors, font, radius, space, type} from '../core/ui/tokens';

/** The frame of the screens that lead into the app: a coloured head, and a white panel over its foot. */
export const Welcome = ({title, lines = [], children}: {title: string; lines?: string[]; children: ReactNode}) => (
  <Page style={styles.page}>
    <LinearGradient colors={[colors.primary, colors.highlight]} start={{x: 0, y: 0}} end={{x: 1, y: 0}} style={styles.head}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {lines.map(line => (
        <Text key={line} style={[type.title, styles.line]}>
          {line}
        </Text>
      ))}
    </LinearGradient>
    <View style={styles.panel}>{children}</View>
  </Page>
);

/**
 * The head's foot is padded by the sheet radius more than its sides, and the panel moves up by the
 * same amount. With a radius of 20, say, the panel covers 20 points of colour behind its round
 * corners and leaves the full xl padding under the text.
 */
const styles = StyleSheet.create({
  page: {gap: 0, padding: 0},
  head: {gap: space.xs, padding: space.xl, paddingBottom: space.xl + radius.sheet},
  title: {fontSize: font.huge, fontWeight: 'bold', color: colors.white},
  line: {color: colors.white},
  panel: {
    flexGrow: 1,
    gap: space.l,
    marginTop: -radius.sheet,
    padding: space.xl,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: colors.white,
  },
});
