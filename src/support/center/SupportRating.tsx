/*
 * Lists what customers wrote in their reviews, narrowed by stars and by the wish entered above.
 * Both are in the query's key, so a change of either asks for another list from its first page. A
 * tap opens the conversation behind the review for reading.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {SupportUser} from '../../core/messages/support';
import {openRoute} from '../../core/routes/openRoute';
import {Stars} from '../../core/shop/Stars';
import {dayAndTime, momentOf} from '../../core/ui/days';
import {ItemRow} from '../../core/ui/ItemRow';
import {PagedList, usePagedList} from '../../core/ui/List';
import {Segments} from '../../core/ui/Segments';
import {space} from '../../core/ui/tokens';
import {askReviews, SUPPORT, type Review} from './requests';
import {useWish, WishFields} from './wishes';

/**
 * 0 stands for any number of stars and gets the word for all; 4 becomes '4 ★'.
 */
const filters = [0, 1, 2, 3, 4, 5].map(stars => ({value: stars, label: stars ? `${stars} ★` : 'সকল'}));

/**
 * `dayAndTime` gives the day first and the time second; only the day is shown.
 */
const row = ({id, name, date, rating, comments, reciver}: Review) => (
  <ItemRow
    name={name}
    lines={[dayAndTime(momentOf(date).getTime())[0], comments]}
    end={<Stars stars={rating} />}
    onPress={() => openRoute('SupportReviewChatHistory', {room: {id, reciver}})}
  />
);

/** What customers thought of the support that they got. */
export function SupportRating({me}: {me: SupportUser}) {
  const wish = useWish(me);
  const [stars, setStars] = useState(0);
  const list = usePagedList<Review>({key: [SUPPORT, 'reviews', stars, wish.asked], page: last => askReviews(stars, wish.asked, last)});
  const choose = (chosen: number) => {
    setStars(chosen);
    wish.enter({});
  };
  // An element and not a component: a function made anew at each render would be a new component
  // to React, and the fields in it would be mounted again.
  const head = (
    <View style={styles.head}>
      <WishFields {...wish} />
      <Segments quietLabel label="রিভিউ" options={filters} value={stars} onChange={choose} />
    </View>
  );
  return <PagedList list={list} row={row} empty="কোনো রিভিউ পাওয়া যায়নি।" ListHeaderComponent={head} />;
}

const styles = StyleSheet.create({head: {gap: space.s}});
