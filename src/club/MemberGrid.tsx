/*
 * Lays members out in pairs, for the club's home, the open member page and the staff's page. The
 * caller brings the list and the header, and `row` can replace the plain cell. The staff's version
 * still builds on `MemberCell` and passes its buttons as children, so both look alike.
 */
import type {ReactElement, ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Image} from '../core/ui/Image';
import {PagedList, type usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {beginningOf} from '../core/ui/texts';
import {colors, depth, radius, space, type} from '../core/ui/tokens';
import {ClubHead} from './ClubHead';
import {useClubList} from './records';
import {clubPicture, type ClubMember} from './requests';

type Props = {
  /**
   * Takes the type `usePagedList` returns, so a copy with another `reload`, as the home makes,
   * fits too.
   */
  list: ReturnType<typeof usePagedList<ClubMember>>;
  /** What scrolls above the members. */
  head: ReactElement;
  row?: (member: ClubMember) => ReactElement;
};

/** The club's members, two to a line. */
export const MemberGrid = ({list, head, row = memberCell}: Props) => (
  <PagedList
    list={list}
    row={row}
    numColumns={2}
    columnWrapperStyle={styles.pair}
    contentContainerStyle={styles.content}
    ListHeaderComponent={head}
    empty="এখনো কোনো সদস্য নেই।"
  />
);

export const MemberCell = ({member: {image, name}, children}: {member: ClubMember; children?: ReactNode}) => (
  <View style={styles.cell}>
    <View style={styles.ring}>
      <Image source={{uri: clubPicture(image)}} style={styles.picture} />
    </View>
    <Text selectable numberOfLines={1} style={type.title}>
      {beginningOf(name)}
    </Text>
    {children}
  </View>
);
/**
 * Defined below `MemberGrid`, which is fine because a default value is read when the grid renders,
 * after the whole module has run.
 */
const memberCell = (member: ClubMember) => <MemberCell member={member} />;

/** All members, for everybody. */
export function ClubMembers() {
  const list = useClubList('members');
  return (
    <Page still>
      <MemberGrid list={list} head={<ClubHead heading="ক্লাব সদস্যবৃন্দ" />} />
    </Page>
  );
}

/**
 * The ring closes tightly round the picture: 130 plus twice 4 padding and twice 1 border makes
 * 140. Its radius of 90 is more than half of that, so it stays a circle.
 */
const styles = StyleSheet.create({
  content: {flexGrow: 1, gap: space.s, paddingBottom: space.m},
  pair: {gap: space.s, paddingHorizontal: space.s},
  // The last one may stand alone.
  cell: {
    flex: 1,
    maxWidth: '49%',
    alignItems: 'center',
    gap: space.s,
    padding: space.s,
    borderRadius: radius.m,
    backgroundColor: colors.white,
    ...depth.card,
  },
  ring: {padding: 4, borderWidth: 1, borderStyle: 'dashed', borderRadius: 90, borderColor: colors.primary},
  picture: {width: 130, height: 130, borderWidth: 2, borderRadius: 65, borderColor: colors.primary, backgroundColor: colors.blank},
});
