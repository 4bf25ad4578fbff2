/*
 * Presents a sheet with one coloured card for each feed and goes to the feed that is picked. The
 * cards come from one table, and the sheet closes with the route of the pressed card, or with null
 * when it's dismissed.
 */
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../core/ui/Button';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {colors, radius, space, type} from '../core/ui/tokens';
import {NavigateScreen} from './NavigateScreen';

/**
 * The const assertion keeps each route name a literal type. The result type of the sheet is drawn
 * from it, so a feed added here needs no second list, only a route that NavigateScreen takes.
 */
const feeds = [
  {to: 'PostScreen', color: colors.accent, title: 'বিজনেজ ফিড', text: 'বিজনেজ ফিডে আপনার বিজনেজ অভিজ্ঞতা অথবা মতামত প্রকাশ করতে...'},
  {
    to: 'OnDemandFeed',
    color: colors.primary,
    title: 'চাহিদা পূরণ',
    text: 'আপনার প্রয়োজনীয় জিনিস যেটা আপনি খুজছেন কিন্তু পাচ্ছেন না সেটা খুজে পেতে...',
  },
  {to: 'BuySaleFeed', color: colors.good, title: 'ব্যবহৃত পণ্য', text: 'আপনার অপ্রয়োজনীয় ব্যবহৃত পণ্য বিক্রয় করতে চাইলে...'},
] as const;

/** Asks which feed a new post is for, and opens it. */
export async function choosePost() {
  const feed = await present<(typeof feeds)[number]['to'] | null>(close => (
    <Sheet open centred title="আপনার পোস্ট লিখুন" onClose={() => close(null)}>
      <ScrollView contentContainerStyle={styles.feeds}>
        {feeds.map(({to, color, title, text}) => (
          <View key={to} style={[styles.feed, {backgroundColor: color}]}>
            <Text style={[type.title, styles.white]}>{title}</Text>
            <Text style={[type.body, styles.white]}>{text}</Text>
            <Button caption="এখানে পোস্ট করুন" color={colors.action} onPress={() => close(to)} />
          </View>
        ))}
      </ScrollView>
      <Button caption="বন্ধ করুন" color={colors.quiet} onPress={() => close(null)} />
    </Sheet>
  ));
  // The route opens after the sheet has given its answer; null from either way of closing leads
  // nowhere.
  if (feed) await NavigateScreen(feed);
}

const styles = StyleSheet.create({
  feeds: {gap: space.m},
  feed: {gap: space.s, padding: space.m, borderRadius: radius.m},
  white: {color: colors.white},
});
