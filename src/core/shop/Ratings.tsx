import {useState, type ReactElement} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../member/session';
import type {Row} from '../servers/lists';
import {fileAddress, type MainApiAnswer} from '../servers/servers';
import {Button} from '../ui/Button';
import {Card} from '../ui/Card';
import {Field} from '../ui/Field';
import {Image} from '../ui/Image';
import {List} from '../ui/List';
import {Message} from '../ui/Message';
import {Page} from '../ui/Page';
import {Skeleton} from '../ui/Skeleton';
import {colors, font, space, type} from '../ui/tokens';
import {accepted, useAction} from '../ui/useAction';
import {useDraft} from '../ui/useDraft';
import {fixedPicture} from './ProductCard';
import {Stars} from './Stars';

export type Review = Row & {
  /** Who reviewed. */
  name?: string;
  image?: string | null;
  date?: string;
  rating?: number | string;
  rating_desc?: string;
  /** The reply; null while there's none. */
  comments?: string | null;
  /** Who was reviewed: the product's vendor, or a doctor. */
  vid?: number | string;
  duid?: number | string;
  vendorname?: string;
};

/** The lists of reviews, all and by stars, with the names of their counts. */
const groups = [
  ['data', 'all'],
  ['data1', 'star1'],
  ['data2', 'star2'],
  ['data3', 'star3'],
  ['data4', 'star4'],
  ['data5', 'star5'],
] as const;
type Group = (typeof groups)[number][0];
type Figure = (typeof groups)[number][1] | 'avaragerating' | 'average' | 'totalCount';

type Summary = Partial<Record<Figure, number | string>> & {mypic?: string | null; doctorpic?: string | null};
export type ProductRatings = Partial<Record<Group, Review[]>> & {RatingInfo?: Summary};

type Props = {
  /** Null when there are no reviews. */
  load: {data?: ProductRatings | null; busy: boolean; failed: boolean; reload: () => unknown};
  /** Who stands over a reply. */
  replier?: (review: Review) => string | undefined;
  /** Sends the reply of whoever was reviewed, who has one for each review. */
  reply?: (review: Review, text: string) => Promise<MainApiAnswer>;
  /** The pictures beside a review and beside its reply. */
  faces?: (review: Review, summary: Summary) => readonly [reviewer: string, replier: string];
  /** What scrolls above all that. */
  above?: ReactElement;
};

/** A member's picture, or the one for those who have none. */
export const faceOf = (name: string | null | undefined) => (name ? fileAddress('profile', name) : fixedPicture('defaultuser').uri);
const facesOfShop: NonNullable<Props['faces']> = ({image}, {mypic}) => [faceOf(image), faceOf(mypic)];

/** What buyers say of a product, by the stars that they gave. */
export const Ratings = ({title = 'রেটিং এবং রিভিউ', ...opinions}: Props & {title?: string}) => (
  <Page title={title} still>
    <Opinions {...opinions} />
  </Page>
);

/** The same without a page of its own, for a tab. */
export function Opinions({load: {data, busy, failed, reload}, replier, reply, faces = facesOfShop, above}: Props) {
  const [group, setGroup] = useState<Group>('data');
  const uid = useUser()?.id;
  if (!data) {
    const waits = data === undefined && !failed;
    return (
      <Page above={above}>
        {waits ? (
          <Skeleton
            lines={[
              [330, 80],
              [330, 60],
              [330, 120],
              [330, 120],
            ]}
          />
        ) : data === null ? (
          <Message text="কোনো রিভিউ নেই " />
        ) : (
          <Message text="রিভিউ দেখানো যাচ্ছে না।" retry={reload} />
        )}
      </Page>
    );
  }
  const info = data.RatingInfo ?? {};
  // Without an answer the ratings tell whether the reply is there.
  const send = reply && ((review: Review, text: string) => reply(review, text).then(accepted).finally(reload));
  const summary = (
    <>
      {above}
      <View style={styles.summary}>
        <Text style={type.money}>{`${info.avaragerating ?? ''}(${info.totalCount ?? ''})`}</Text>
        <Stars stars={info.average} size={20} />
      </View>
      <View role="radiogroup" aria-label="রেটিং" style={styles.groups}>
        {groups.map(([name, count], stars) => (
          <Pressable
            key={name}
            role="radio"
            aria-label={stars ? `${stars} ★` : 'সকল'}
            aria-checked={name === group}
            onPress={() => setGroup(name)}
            style={[styles.group, name === group && styles.chosen]}>
            <Text numberOfLines={1} style={stars ? styles.gold : styles.all}>
              {stars ? '★'.repeat(stars) : 'সকল'}
            </Text>
            <Text style={type.quiet}>{info[count]}</Text>
          </Pressable>
        ))}
      </View>
    </>
  );
  return (
    <List
      ListHeaderComponent={summary}
      ListHeaderComponentStyle={styles.top}
      data={data[group] ?? []}
      keyExtractor={({id}) => String(id)}
      refreshing={busy}
      onRefresh={() => void reload()}
      renderItem={({item}) => {
        const [reviewer, answerer] = faces(item, info);
        return (
          <>
            <Opinion who={item.name} picture={reviewer} date={item.date} text={item.rating_desc} stars={item.rating ?? 0} />
            {item.comments !== null ? (
              <Opinion answer who={replier?.(item) ?? 'ভেন্ডর রিপ্লে'} picture={answerer} date={item.date} text={item.comments} />
            ) : send && Number(item.vid ?? item.duid) === uid ? (
              <Reply review={item} send={send} />
            ) : null}
          </>
        );
      }}
    />
  );
}

type OpinionProps = {who?: string; picture: string; date?: string; text?: string; stars?: unknown; answer?: boolean};

const Opinion = ({who, picture, date, text, stars, answer}: OpinionProps) => (
  <Card style={[styles.opinion, answer && styles.answer]}>
    <View style={styles.head}>
      <Image source={{uri: picture}} style={styles.face} />
      <View style={styles.fill}>
        <Text style={type.quiet}>{who}</Text>
        <Text style={styles.date}>{date}</Text>
      </View>
      <Stars stars={stars} />
    </View>
    <Text style={type.body}>{text}</Text>
  </Card>
);

function Reply({review, send}: {review: Review; send: (review: Review, text: string) => Promise<unknown>}) {
  // A row ends when it's scrolled away, its text doesn't. A product's review and a doctor's may have one id.
  const formName = ['reply', review.vid, review.duid, review.id].join();
  const [text, write, {sending, send: deliver}] = useDraft(formName, '');
  const [submit] = useAction(() => deliver(() => send(review, text.trim())));
  return (
    <View style={styles.reply}>
      <View style={styles.fill}>
        <Field quietLabel label="এই রিভিউ রিপ্লে দিন" value={text} onChange={write} disabled={sending} />
      </View>
      <Button caption="রিপ্লে" color={colors.primary} busy={sending} disabled={!text.trim()} onPress={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  // From edge to edge, within the list's margins.
  top: {marginTop: -space.m, marginHorizontal: -space.m},
  fill: {flex: 1},
  summary: {alignItems: 'center', gap: space.xs, padding: space.m, backgroundColor: colors.white},
  groups: {flexDirection: 'row', backgroundColor: colors.white},
  group: {flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center'},
  chosen: {backgroundColor: colors.line},
  gold: {fontSize: 9, color: '#FFC107'},
  all: {fontSize: font.tiny, color: colors.text},
  opinion: {width: '82%', gap: space.s, padding: space.m},
  answer: {alignSelf: 'flex-end', marginTop: space.s},
  head: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  face: {width: 32, height: 32, borderRadius: 16, backgroundColor: colors.blank},
  date: {fontSize: font.tiny, color: colors.quiet},
  reply: {width: '82%', alignSelf: 'flex-end', flexDirection: 'row', gap: space.s, marginTop: space.s},
});
