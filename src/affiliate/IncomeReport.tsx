/*
 * Shows what a member has earned, either level by level with a summary or as one sum for a period.
 * The type and parameter from the route pick an income, which decides the view and names the field
 * to read from the answer. Both views ask through the same function, which throws when that field
 * is missing, so a gap in the answer shows as a failure and not as earnings of 0.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {PointCard} from '../core/money/PointCard';
import {useUser} from '../core/member/session';
import {goBack} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {useLoad} from '../core/servers/queries';
import {second, unusable} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {showDay} from '../core/ui/days';
import {HistoryRow} from '../core/ui/HistoryRow';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {colors} from '../core/ui/tokens';
import {incomeOf, type Income} from './incomes';
import {Levels} from './Levels';
import {tellFailure} from './tellFailure';

async function ask<T>({type, parameter, field}: Income, uid?: number) {
  const {data} = await second.get<Record<string, T> | null>(`/api/incomelevel/${uid}/${type}/${parameter}`);
  const found = data?.[field];
  // Only undefined and null are refused; a test for truth would also turn away an income of 0.
  if (found === undefined || found === null) throw unusable('No income');
  return found;
}

async function askSum(income: Income, uid: number) {
  const sum = await ask<number | string>(income, uid);
  // Text that isn't a number stops here; otherwise NaN would travel on to the card as if it were
  // an answer.
  if (sum === '' || Number.isNaN(Number(sum))) throw unusable('No sum');
  return Number(sum);
}

/** What a member's network has earned for them: level by level, or in a period. */
export function IncomeReport(params: Pick<Income, 'type' | 'parameter'>) {
  const income = incomeOf(params);
  // Type 0 stands for one sum, except with 'all', which comes as levels like the other types.
  if (income.type === 0 && income.parameter !== 'all') return <Sum income={income} />;
  return (
    <Levels
      title={income.title}
      of={income.field}
      ask={uid => ask<Row[]>(income, uid)}
      row={level => <Level {...level} />}
      last={levels => <Level level="সারসংক্ষেপ" {...sumOf(levels)} />}
    />
  );
}

/**
 * The keys are field names in the server's rows and have to match them letter by letter; their
 * order is the order of the lines on a card.
 */
const periods = {
  today: 'আজকের দিনের ইনকাম',
  yesterday: 'গতকালের ইনকাম',
  sevenDays: 'গত 7 দিনের ইনকাম',
  thirthDays: 'গত 30 দিনের ইনকাম',
} as const;
const TOTAL = 'Total';

/** The server may have added them up already: that row doesn't count again. */
function sumOf(levels: Row[]) {
  // Levels of 100 and 50 with a Total row of 150 add up to 150; counting that row as well would
  // give 300.
  const single = levels.filter(({level}) => level !== TOTAL);
  // When the Total row is the only one, it is added up itself, or the summary would fall to 0.
  const add = (field: string) => (single.length ? single : levels).reduce((sum, level) => sum + Number(level[field] ?? 0), 0);
  // The result has the fields of a level, such as {today: 150, total: 900}, so Level can draw the
  // summary too.
  return Object.fromEntries([...Object.keys(periods), 'total'].map(field => [field, add(field)]));
}

/** What the server doesn't say mustn't look like 0. */
function money(amount: unknown) {
  // Number(null) is 0, so null becomes NaN first and ends as a dash, like undefined. 12.5 comes
  // out as '12.50'.
  const taka = Number(amount ?? NaN);
  return Number.isNaN(taka) ? '–' : taka.toFixed(2);
}

/**
 * A Total row from the server is still drawn among the levels, told apart by its colour.
 */
const Level = ({level, total, ...amounts}: Record<string, any>) => (
  <HistoryRow
    text={level}
    rows={[
      ['সর্বমোট:', money(total), {large: true, color: level === TOTAL ? colors.accent : colors.primary}],
      ...Object.entries(periods).map(([field, label]) => [label, money(amounts[field])] as const),
    ]}
  />
);

function Sum({income}: {income: Income}) {
  const {id} = useUser()!;
  // The key leaves out the type, since IncomeReport comes here with type 0 only; the parameter
  // keeps the periods apart.
  const {data, busy, failed, reload} = useLoad(['income', id, income.parameter], () => tellFailure(askSum(income, id)));
  const card = () => {
    // Compared with undefined because a sum of 0 is an answer: it gets its card, with the thumb
    // down.
    if (data === undefined)
      return failed && !busy ? <Message text="আয়ের তথ্য দেখানো যাচ্ছে না।" retry={reload} /> : <Loader width={320} height={130} />;
    return (
      <PointCard look={24} title={income.title} text={`Date: ${showDay(new Date())}`} badge={`৳ ${money(data)}`}>
        <Ionicons name={data > 0 ? 'thumbs-up' : 'thumbs-down'} size={24} color={colors.white} />
      </PointCard>
    );
  };
  // The refresh sign shows only when there is a sum to renew; the first load has the loader for
  // that.
  return (
    <Page refresh={{busy: busy && data !== undefined, reload}}>
      {card()}
      <Button caption="Back" onPress={goBack} />
    </Page>
  );
}
