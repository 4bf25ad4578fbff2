/*
 * Makes two pages that tell members that new crowd investment is closed for now and that profits
 * go on for those already in. The function notice takes a title and returns a component, so the
 * pages differ in nothing but their title.
 */
import {StyleSheet, Text} from 'react-native';
import {Card} from '../core/ui/Card';
import {Page} from '../core/ui/Page';
import {type} from '../core/ui/tokens';

/**
 * Each text serves as its paragraph's key, so no two may be the same. A change here shows on both
 * pages.
 */
const paragraphs = [
  'আমাদের একটি গুরুত্বপূর্ণ প্রজেক্ট হলো ক্রাউড বিজনেস। এর মাধ্যমে আমরা যৌথ বিনিয়োগ করে বিভিন্ন প্রজেক্টে কাজ করে থাকি। যার লভ্যাংশ ক্রাউড উদ্যোক্তাদের মাঝে সপ্তাহিক ভিত্তিতে বন্টন করা হয়।',
  'বর্তমানে আমাদের সকল প্রজেক্ট বিনিয়োগে পূর্ণ হওয়ায় নতুন করে ক্রাউড বিনিয়োগ নেওয়া বন্ধ আছে।',
  'তবে, পরবর্তীতে নতুন কোনো প্রজেক্টে যৌথ বিনিয়োগ নেওয়ার প্রয়োজন হলে তা অফিসিয়াল নোটিশ এর মাধ্যমে জানিয়ে দেওয়া হবে।',
  'এই প্রজেক্ট টা যদিও রেগুলার প্রজেক্ট নয়, তথাপি এই প্রজেক্ট এর আওতায় যৌথ বিনিয়োগে অনেক বড় বড় পরিকল্পনা বাস্তবায়ন এবং ব্যবসা পরিচালনা করা সম্ভব। সুতরাং নতুন নতুন প্রজেক্ট বা নতুন প্রোডাকশনে যৌথ বিনিয়োগের প্রয়োজন হলে এই প্রজেক্টের মাধ্যমে নতুন ক্রাউড উদ্যোক্তা নেওয়া হবে।',
  'বিঃদ্রঃ যারা ইতোমধ্যে ক্রাউড উদ্যোক্তা হিসেবে আমাদের সাথে রয়েছেন, তাদের লভ্যাংশ যথারীতি চলমান থাকবে।',
  'ধন্যবাদ।',
];

/** Nobody can join the funds at present. Both ways in say so with the same words. */
const notice = (title: string) =>
  function Notice() {
    return (
      <Page title={title}>
        <Card>
          <Text role="heading" style={[type.heading, styles.centred]}>
            প্রিয় কিভো ক্রাউড উদ্যোক্তা
          </Text>
          {paragraphs.map(text => (
            <Text key={text} style={[type.body, styles.text]}>
              {text}
            </Text>
          ))}
        </Card>
      </Page>
    );
  };

/**
 * Made once when the module loads, so each page remains the same component from one render to the
 * next.
 */
export const EnterpreneurshipForm = notice(' CROWD ENTREPRENEURSHIP');
export const CrowdFunding = notice(' REGULER CROWD  FUNDING');

const styles = StyleSheet.create({centred: {textAlign: 'center'}, text: {textAlign: 'justify'}});
