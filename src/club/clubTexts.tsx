/*
 * Builds the club's text pages with one factory: `textPage` takes a heading and paragraphs and
 * returns a component. The exports are made once, when the module loads, and so keep their
 * identity between renders.
 */
import {StyleSheet, Text} from 'react-native';
import {Card} from '../core/ui/Card';
import {Page} from '../core/ui/Page';
import {space, type} from '../core/ui/tokens';
import {ClubHead} from './ClubHead';

const lead = 'বাংলাদেশি নাগরিকরাই এই সাইটের মাধ্যমে';
const paragraph =
  'কিভো বিজনেস ক্লাবের সদস্য হতে পারেন। এখানে সবাই একে অন্যের সাথে নিজের ব্যবসার অভিজ্ঞতা ভাগ করে নেন। তারা নতুন ক্রেতা ও অংশীদার খুঁজে পান, নিয়মিত সভা ও প্রশিক্ষণে অংশ নেন আর সবাই মিলে ব্যবসা এগিয়ে নেন।';
/**
 * Cut from the paragraph at 100 UTF-16 units, wherever that falls, so changing the paragraph
 * changes the points too.
 */
const points = Array<string>(5).fill(`• ${paragraph.slice(0, 100)}`);

/** A page of the club's own words: a heading, and what stands below it. */
const textPage = (heading?: string, paragraphs: readonly string[] = []) =>
  function ClubText() {
    // Without paragraphs there's no card, as in `ClubManagement`. The place serves as key because
    // texts repeat: `AboutBClub` has the same one four times.
    return (
      <Page style={styles.page}>
        <ClubHead heading={heading} />
        {paragraphs.length ? (
          <Card style={styles.card}>
            <Text style={type.title}>{lead}</Text>
            {paragraphs.map((text, place) => (
              <Text key={place} style={styles.text}>
                {text}
              </Text>
            ))}
          </Card>
        ) : null}
      </Page>
    );
  };

export const AboutBClub = textPage('ক্লাব সম্পর্কে', Array<string>(4).fill(paragraph));
export const ClubPolicy = textPage(undefined, [paragraph, ...points]);
/**
 * The same component under a second name: what changes one changes both.
 */
export const ClubFacilities = ClubPolicy;
export const ClubManagement = textPage('ব্যবস্থাপনা');

const styles = StyleSheet.create({
  page: {padding: 0},
  card: {marginHorizontal: space.m},
  text: {...type.body, textAlign: 'justify'},
});
