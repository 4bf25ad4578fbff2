/*
 * Builds what a member sees of the course before buying it: three tabs with its details, its
 * reviews and its terms. Each tab pairs a title with a function that draws its content. The
 * reviews come from askReviews through a paged list that is renewed by useReturn, while the terms
 * are fixed data from courseRules.
 */
import {Text} from 'react-native';
import {Portrait} from '../core/member/Portrait';
import {useUser} from '../core/member/session';
import {fileAddress} from '../core/servers/servers';
import {Stars} from '../core/shop/Stars';
import {Card} from '../core/ui/Card';
import {useReturn} from '../core/ui/inView';
import {ItemRow} from '../core/ui/ItemRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {RuleList} from '../core/ui/showRules';
import {Tabs} from '../core/ui/Tabs';
import {colors, type} from '../core/ui/tokens';
import {courseRules} from './courseRules';
import {CourseDetails} from './CourseDetails';
import {askReviews, type CourseReview} from './offer';

/**
 * A review may lack a picture, name, rating or comment: the first three fall back to undefined, an
 * empty name and 0 stars, and without a comment no text is drawn.
 */
const row = ({pic, name, designation, comment, rated}: CourseReview) => (
  <ItemRow
    sign={<Portrait uri={pic ? fileAddress('profile', pic) : undefined} size={48} />}
    name={name ?? ''}
    lines={[designation]}
    end={<Stars stars={rated ?? 0} />}>
    {comment ? <Text style={type.body}>{comment}</Text> : null}
  </ItemRow>
);

/** What buyers say of the course. */
function Reviews() {
  const {id} = useUser()!;
  // The page function passes on no last row, so askReviews gets the same id however often it is
  // called. No count of rows can reach Infinity.
  const list = usePagedList({key: ['courseReviews'], page: () => askReviews(id), rowsToGoOn: Infinity});
  useReturn(list.renew);
  return (
    <Page still>
      <PagedList list={list} row={row} empty="কোনো রিভিউ নেই " />
    </Page>
  );
}

const Rules = () => (
  <Page>
    <Card>
      <Text role="heading" style={[type.title, {color: colors.primary}]}>
        {courseRules.title}
      </Text>
      <RuleList {...courseRules} />
    </Card>
  </Page>
);

const tabs = [
  {title: 'কোর্স ডিটেইলস', draw: () => <CourseDetails />},
  {title: 'রিভিউ', draw: () => <Reviews />},
  {title: 'টার্ম কন্ডিশন', draw: () => <Rules />},
];

/** The course for those who don't have it yet. */
export const CoursePurchase = () => <Tabs tabs={tabs} />;
