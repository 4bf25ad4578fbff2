/*
 * Draws a group of targets as cards, each with an icon, a name, the target and what has been
 * achieved. The group holds no figures itself: it names fields of own, and those are lists that
 * belong together by position. The list named by each decides how many cards there are. The first
 * cards, as many as leading says, open the list of members behind the count.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Card} from '../core/ui/Card';
import {colors, font, space, type} from '../core/ui/tokens';
import type {Group} from './levels';
import type {Standing} from './requests';

/**
 * Passed as the type of CourseUsersList, where it picks both the members and the wording.
 */
type Props = {group: Group; own: Standing; /** The list behind its counts. */ members: number; wide?: boolean};

/** The targets of one kind, each with what the member has achieved of it. */
export const TargetGroup = ({group: {title, each, name, target, achieved, unit, icons, leading = 0}, own, members, wide}: Props) => (
  <View style={styles.group}>
    {title ? (
      <Text role="heading" style={type.title}>
        {title}
      </Text>
    ) : null}
    <View style={styles.cards}>
      {own[each]?.map((_, place) => {
        // With leading at 1 and three targets, only place 0 can be pressed; the default of 0 makes
        // none of them a button.
        const leads = place < leading;
        // The last icon serves all further places: with two icons, place 3 takes Math.min(3, 1),
        // the second one. Names and figures have no such fallback and stay empty where their list
        // is shorter.
        return (
          <Pressable
            key={place}
            role={leads ? 'button' : undefined}
            disabled={!leads}
            onPress={() => openRoute('CourseUsersList', {type: members})}
            style={wide ? styles.wide : styles.half}>
            <Card style={styles.card}>
              <View style={styles.head}>
                <Ionicons name={icons[Math.min(place, icons.length - 1)]} size={20} color={colors.primary} />
                <Text style={[type.title, styles.name]}>{name && own[name]?.[place]}</Text>
                {leads ? <Ionicons name="chevron-forward" size={18} color={colors.quiet} /> : null}
              </View>
              <View style={styles.figures}>
                <Figure of={own[target]?.[place]} unit={unit} caption="আপনার টার্গেট" />
                <Figure of={own[achieved]?.[place]} unit={unit} caption="আপনার অ্যাচিভমেন্ট" />
              </View>
            </Card>
          </Pressable>
        );
      })}
    </View>
  </View>
);

/**
 * Only null and undefined become empty, so an achievement of 0 is still shown as 0.
 */
const Figure = ({of, unit, caption}: {of?: string | number; unit?: string; caption: string}) => (
  <View style={styles.figure}>
    <Text style={styles.number}>
      {of ?? ''}
      {unit ? <Text style={type.quiet}> {unit}</Text> : null}
    </Text>
    <Text style={styles.caption}>{caption}</Text>
  </View>
);

const styles = StyleSheet.create({
  group: {gap: space.s},
  cards: {flexDirection: 'row', flexWrap: 'wrap', gap: space.s},
  half: {flexGrow: 1, flexBasis: '45%'},
  wide: {width: '100%'},
  card: {flexGrow: 1, justifyContent: 'space-between', gap: space.s, padding: space.m},
  head: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  name: {flex: 1},
  figures: {flexDirection: 'row', gap: space.s},
  figure: {flex: 1, alignItems: 'center'},
  number: {fontSize: font.large, fontWeight: 'bold', color: colors.accent},
  caption: {textAlign: 'center', fontSize: font.tiny, color: colors.quiet},
});
