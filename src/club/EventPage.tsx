/*
 * Draws an event either as a gallery tile or as a full page. Neither loads anything: the caller
 * hands in the event and decides what a press or the space below the text is for. That keeps the
 * page free of roles; `EventApplication`, for one, fills it with the reader's application.
 */
import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {Card} from '../core/ui/Card';
import {isoDay} from '../core/ui/days';
import {Image} from '../core/ui/Image';
import {Page} from '../core/ui/Page';
import {colors, depth, radius, space, type} from '../core/ui/tokens';
import {ClubHead} from './ClubHead';
import {clubPicture, type ClubEvent} from './requests';

/** An event in a gallery: its title above its picture. */
export const EventTile = ({
  event: {title, image},
  style,
  onPress,
}: {
  event: ClubEvent;
  /**
   * Laid over the tile's own style, so a width or margin given here wins.
   */
  style: StyleProp<ViewStyle>;
  onPress: () => void;
}) => (
  <Pressable role="button" onPress={onPress} style={[styles.tile, style]}>
    <Text numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    <Image source={{uri: clubPicture(image)}} resizeMode="cover" style={styles.picture} />
  </Pressable>
);

/** All about an event; below it what the reader can do. */
export const EventPage = ({
  event: {image, title, description, start_time, end_time},
  children,
}: {
  event: ClubEvent;
  /**
   * Drawn inside the padded body, so it gets the same gap and side space as the cards above it.
   */
  children: ReactNode;
}) => (
  <Page style={styles.page}>
    <ClubHead tall picture={image} />
    <View style={styles.body}>
      <View style={styles.days}>
        <Day label="Event Start" day={start_time} />
        <Day label="Event End" day={end_time} />
      </View>
      <Card title={title}>
        <Text selectable style={type.body}>
          {description}
        </Text>
      </Card>
      {children}
    </View>
  </Page>
);

/**
 * Each card has flex 1, so start and end share the row equally, however long their texts are.
 */
const Day = ({label, day}: {label: string; day: string}) => (
  <Card style={styles.day}>
    <Text style={type.quiet}>{label}</Text>
    <Text style={type.title}>{isoDay(day)}</Text>
  </Card>
);

/**
 * Zero page padding lets the picture run to the edges; `body` gives the space back at the sides
 * and the bottom.
 */
const styles = StyleSheet.create({
  page: {padding: 0},
  body: {gap: space.m, padding: space.m, paddingTop: 0},
  days: {flexDirection: 'row', gap: space.m},
  day: {flex: 1, alignItems: 'center', gap: space.xs},
  tile: {gap: space.s, padding: space.s, borderRadius: radius.m, backgroundColor: colors.white, ...depth.card},
  title: {...type.title, textAlign: 'center', color: colors.primary},
  picture: {height: 150, borderRadius: radius.s, backgroundColor: colors.blank},
});
