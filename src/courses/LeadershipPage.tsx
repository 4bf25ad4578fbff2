/*
 * Provides the frame that leadership screens share: a card with picture, title and optional note,
 * and a page that lists rows below a head. The page knows nothing of what its rows hold; the
 * caller gives both the data and the function that draws them. Pulling the list down calls the
 * caller's reload, and busy keeps the spinner turning.
 */
import type {ReactElement, ReactNode} from 'react';
import {RefreshControl, StyleSheet, Text, View} from 'react-native';
import {EndpointTable} from '../core/servers/endpoints';
import {Card} from '../core/ui/Card';
import {Image} from '../core/ui/Image';
import {List} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors, space, type} from '../core/ui/tokens';

type Props = {
  title: string;
  /** Behind the title, in brackets; a press on it leads on. */
  note?: string;
  /**
   * Has an effect only together with note, since the press belongs to the note's text.
   */
  onNote?: () => unknown;
  text?: string;
  children?: ReactNode;
};

/** What stands above the targets of a level and the places of the performance. */
export const LeadershipHead = ({title, note, onNote, text, children}: Props) => (
  <Card style={styles.card}>
    <Image source={{uri: `${EndpointTable.imageurl}other/success1.png`}} resizeMode="contain" style={styles.picture} />
    <Text role="heading" style={[type.heading, styles.centred]}>
      {title}{' '}
      {note ? (
        <Text role="link" onPress={onNote} style={styles.note}>
          ({note})
        </Text>
      ) : null}
    </Text>
    {text ? <Text style={[type.quiet, styles.centred]}>{text}</Text> : null}
    {children}
  </Card>
);

type PageProps<Row> = {
  refresh: {busy: boolean; reload: () => unknown};
  head: ReactNode;
  rows: readonly Row[];
  /**
   * Called as a plain function for each item, not mounted as a component. Rows are keyed by their
   * position, so a state kept inside one would stay with the place and not with the data when the
   * list changes.
   */
  row: (row: Row) => ReactElement;
  foot?: ReactElement;
};

/** Such a page, with the rows below its head. */
export const LeadershipPage = <Row,>({refresh: {busy, reload}, head, rows, row, foot}: PageProps<Row>) => (
  <Page still>
    <List
      data={rows}
      keyExtractor={(_, place) => String(place)}
      renderItem={({item}) => row(item)}
      ListHeaderComponent={<View style={styles.head}>{head}</View>}
      ListFooterComponent={foot}
      refreshControl={<RefreshControl refreshing={busy} onRefresh={() => void reload()} colors={[colors.accent]} />}
    />
  </Page>
);

const styles = StyleSheet.create({
  card: {gap: space.s},
  picture: {width: '100%', height: 110},
  centred: {textAlign: 'center'},
  note: {color: colors.accent},
  head: {gap: space.m},
});
