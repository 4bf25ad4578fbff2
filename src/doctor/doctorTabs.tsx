/*
 * Draws three tabs of a doctor's page from the record handed in, with whatever is given as `above`
 * passed on to the top. Reviews are the one part that is asked from the server; the others show
 * fields of the record as they come.
 */
import type {ReactElement} from 'react';
import {Text} from 'react-native';
import {useUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {useLoad} from '../core/servers/queries';
import {Opinions} from '../core/shop/Ratings';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {Page} from '../core/ui/Page';
import {type} from '../core/ui/tokens';
import {isWritten, type Doctor} from './records';
import {askReviews} from './requests';
import {facesOfDoctors, replier} from './reviews';

type Props = {doctor: Doctor; above?: ReactElement};

/**
 * An amount that isn't written gets no note on tax, as there's no sum it could belong to.
 */
const withTax = (amount: Doctor['foloup_fees']) => showAmount(amount) + (isWritten(amount) ? ' (ভ্যাটসহ)' : '');

export const Information = ({doctor: {consaltation_fees, foloup_fees, date, bmdc_no}, above}: Props) => (
  <Page above={above}>
    <Card title="তাৎক্ষণিক পরামর্শের সময়">
      <Text style={type.body}>শনি-শুক্র (সকাল 10:00 রাত 10:00)</Text>
    </Card>
    <Card>
      <DetailRows
        rows={[
          ['কনসালটেশন ফি', withTax(consaltation_fees)],
          ['ফলো-আপ ফি', withTax(foloup_fees)],
          ['রোগী দেখেছেন', '123'],
          ['কিভো অনলাইন এর সাথে আছেন', date],
          ['পরামর্শের গড় সময়', '10 মিনিট'],
          ['ডাক্তার কোড', bmdc_no],
        ]}
      />
    </Card>
  </Page>
);

/**
 * The two texts keep their places, so the index will do as key, even if both are equal.
 */
export const Experience = ({doctor: {myself, experience_details}, above}: Props) => (
  <Page above={above}>
    {[myself, experience_details].map((text, place) => (
      <Card key={place}>
        <Text style={type.body}>{text}</Text>
      </Card>
    ))}
  </Page>
);

/**
 * The reader's id is part of the key, so what one member loaded isn't shown to the next; it's
 * undefined for somebody not signed in.
 */
export const Reviews = ({doctor: {uid}, above}: Props) => (
  <Opinions
    above={above}
    load={useLoad(['doctorReviews', useUser()?.id, String(uid)], () => askReviews(uid))}
    faces={facesOfDoctors}
    replier={replier}
  />
);
