/*
 * Loads the member's standing in the performance and draws a row for each entry of `conditions`,
 * under a head made from the same answer. A place that's reached opens its award and the list of
 * its sales; one that isn't only shows how many sales there are. `LeadershipPage` gets the head,
 * the entries and the function that draws one.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Text} from 'react-native';
import {showAward} from '../core/member/AwardPanel';
import {openRoute} from '../core/routes/openRoute';
import {ItemRow} from '../core/ui/ItemRow';
import {Bar} from '../core/ui/Banner';
import {colors, type as look} from '../core/ui/tokens';
import {awardOf} from './awards';
import {LeadershipHead, LeadershipPage} from './LeadershipPage';
import {useTargets, type Standing} from './requests';
import {Waiting} from './Waiting';

type Figure = number | string | null;
type Place = {place: string; placenumber: number; status: string; ac: Figure; willGet: Figure; got: Figure; date: string};
type Performance = Pick<Standing, 'title' | 'type' | 'recenttype'> & {conditions?: Place[]};

/**
 * Icon and colour of a row, by how far its place has come.
 */
const marks = {
  none: ['ellipse-outline', colors.quiet],
  completed: ['ribbon', colors.danger],
  reached: ['checkmark-circle', colors.good],
} as const;

/** The places that a member has in the global performance, each with its income and the three sales that it took. */
export function CourseLeadershipPerformance() {
  const targets = useTargets<Performance>(6, {getClassStep: 1});
  if (!targets.data) return <Waiting of="লিডারশীপ এর তথ্য" {...targets} />;
  // The defaults stand in for fields that are left out. `recenttype` becomes null then, so that
  // the one test for null further down covers both cases.
  const {
    own: {title, type, recenttype = null, conditions = []},
    overall,
  } = targets.data;
  const head = (
    <>
      <LeadershipHead title={`${title ?? ''} ${recenttype ?? ''}`} text={overall.title} />
      <Bar title="আপনার অর্জিত পারফর্মেন্স সমূহ" />
    </>
  );
  const row = ({place, placenumber, status, ac, willGet, got, date}: Place) => {
    // A dash instead of a place means that it isn't reached. This comes before `status`, which is
    // looked at only for a reached place.
    const reached = place !== '-';
    const [icon, color] = marks[!reached ? 'none' : status === 'সম্পন্ন' ? 'completed' : 'reached'];
    const sales = `সেলস ${ac ?? '–'} টি`;
    // The award takes what holds for the member overall, but with the date of this row, as each
    // place has its own. Without a `recenttype` it's named by `type` alone, otherwise by the title
    // and this row's place.
    const open = () =>
      showAward(
        awardOf({...overall, rankdate: date}, recenttype === null ? [type] : [title, place], () => openRoute('CourseLeadershipTwo')),
      );
    return (
      <ItemRow
        sign={<Ionicons name={icon} size={36} color={color} />}
        name={`গ্লোবাল পারফর্মেন্স (${place})`}
        lines={
          reached
            ? [`ইনকাম পাবেন : ${willGet ?? '–'} দিন`, `ইনকাম পেয়েছেন : ${got ?? '–'} দিন`, 'টার্গেট 3 টি']
            : ['অর্জিত নয়', 'টার্গেট 3 টি', sales]
        }
        actions={reached ? [{caption: sales, onPress: () => openRoute('CourseUsersList', {type: 8, place: placenumber})}] : []}
        onPress={reached ? open : undefined}>
        {reached ? <Text style={look.quiet}>{`( অর্জনের তারিখ : ${date} )`}</Text> : null}
      </ItemRow>
    );
  };
  return <LeadershipPage refresh={targets} head={head} rows={conditions} row={row} />;
}
