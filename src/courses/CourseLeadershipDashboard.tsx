/*
 * Lists the performance and the levels as rows of one kind, built once from `lines`. Each line
 * names the fields under which its figures stand in the summary, so that a single request fills
 * all rows. The button of a row opens the screen that the line names.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useUser} from '../core/member/session';
import {openRoute, type PlainRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Button} from '../core/ui/Button';
import type {IconName} from '../core/ui/Field';
import {useReturn} from '../core/ui/inView';
import {ItemRow} from '../core/ui/ItemRow';
import {Page} from '../core/ui/Page';
import {colors} from '../core/ui/tokens';
import {levels} from './levels';
import {askSummary} from './requests';
import {Waiting} from './Waiting';

/**
 * `field` is looked up in the summary's `leadership` and `fund` in its `amount`; `standing` is the
 * text put before the value found.
 */
type Line = {title: string; field: string; standing: string; fund?: string; icon: IconName; opens: PlainRoute};
/**
 * In the order of the level numbers, since it's read at `number - 1`. Level 2 takes `leadership2`,
 * `team2` and 'CourseLeadershipTwo'. A further level needs its route here.
 */
const opens = ['CourseLeadershipOne', 'CourseLeadershipTwo', 'CourseLeadershipThree', 'CourseLeadershipFour'] as const;
// prettier-ignore
const lines: readonly Line[] = [
  {title: 'গ্লোবাল পারফরমেন্স ইনকাম', field: 'performance', standing: 'পারফরমেন্স ', icon: 'cash-outline', opens: 'CourseLeadershipPerformance'},
  ...levels.map(({number, award, standing}): Line => ({title: award, field: `leadership${number}`, standing, fund: `team${number}`, icon: 'trophy-outline', opens: opens[number - 1]})),
];

/** Where the member stands in the performance and on each level, and what the level's fund holds this month. */
export function CourseLeadershipDashboard() {
  const {id} = useUser()!;
  const summary = useLoad(['leadership', 'summary', id], () => askSummary(id));
  useReturn(summary.reload);
  if (!summary.data) return <Waiting of="লিডারশীপ এর তথ্য" {...summary} />;
  const {leadership, amount, courseMonth} = summary.data;
  // A missing amount becomes NaN, for which `held(fund) >= 0` is false, so the line about the fund
  // is left out. A fund of 0 is shown, and 1250.5 reads 1251.
  const held = (fund = '') => Number(amount?.[fund] ?? NaN);
  return (
    <Page refresh={summary}>
      {lines.map(({title, field, standing, fund, icon, opens}) => (
        <ItemRow
          key={field}
          sign={<Ionicons name={icon} size={36} color={colors.primary} />}
          name={title}
          lines={[
            'আপনার বর্তমান অবস্থান',
            leadership[field] ? `${standing}${leadership[field]}` : 'এই লিডারশীপ টি অর্জিত হয়নি',
            held(fund) >= 0 && `${courseMonth ?? ''} এর  বর্তমান জমাকৃত ফান্ড = ${Math.round(held(fund))} টাকা`,
          ]}>
          <Button small caption="বিস্তারিত দেখুন" onPress={() => openRoute(opens)} />
        </ItemRow>
      ))}
    </Page>
  );
}
