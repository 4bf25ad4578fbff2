/*
 * Shows staff the member grid with two buttons below each name, one to the details and one to the
 * update form. `MemberGrid` does the layout; the cell drawn here takes the place of its default
 * one. The list is renewed when staff come back to the page.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Bar} from '../core/ui/Banner';
import {useReturn} from '../core/ui/inView';
import {Page} from '../core/ui/Page';
import {colors, radius, space} from '../core/ui/tokens';
import {MemberCell, MemberGrid} from './MemberGrid';
import {useClubList} from './records';
import type {ClubMember} from './requests';

const row = (member: ClubMember) => {
  // One object serves both routes and carries just the id, not the member's data. `as const` keeps
  // `from` the literal 'admin'; otherwise its type would widen to any string.
  const about = {data: {id: member.id}, from: 'admin'} as const;
  return (
    <MemberCell member={member}>
      <View style={styles.tools}>
        <Pressable
          role="button"
          aria-label={`${member.name ?? ''}: Details`}
          hitSlop={space.s}
          onPress={() => openRoute('ViewDetails', about)}>
          <Ionicons name="eye-outline" size={24} color={colors.accent} />
        </Pressable>
        <Pressable
          role="button"
          aria-label={`${member.name ?? ''}: Update`}
          hitSlop={space.s}
          onPress={() => openRoute('UpdateMemberAdmin', about)}>
          <Ionicons name="create-outline" size={24} color={colors.good} />
        </Pressable>
      </View>
    </MemberCell>
  );
};

/** All members, for the staff. */
export function ClubMembersAdmin() {
  const list = useClubList('members');
  useReturn(list.renew);
  return (
    <Page still>
      <MemberGrid list={list} row={row} head={<Bar title="ক্লাব সদস্যবৃন্দ" />} />
    </Page>
  );
}

const styles = StyleSheet.create({
  tools: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    alignSelf: 'stretch',
    padding: space.s,
    borderRadius: radius.s,
    backgroundColor: colors.line,
  },
});
