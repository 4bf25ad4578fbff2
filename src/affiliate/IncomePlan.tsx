/*
 * Lists the commission plans and shows how the chosen one is shared out. The plan's number travels
 * in the route and picks an entry of `plans`, which names the field of the answer that holds the
 * levels, the field with each level's share, and the unit. Levels does the loading and drawing; it
 * gets the question, the cards and the sum from here.
 */
import {hasCourse} from '../core/lessons/hasCourse';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {useLoad} from '../core/servers/queries';
import {second, unusable} from '../core/servers/servers';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {colors} from '../core/ui/tokens';
import {Levels} from './Levels';
import {COURSE, plan, planPages, plans, type PlanPage} from './plans';

/** The commission plans. */
export function IncomePlanRootScreen() {
  const {id} = useUser()!;
  // While there is no answer `bought` is undefined, so the course's plan is left out and joins the
  // list only on a yes.
  const {data: bought} = useLoad(['hasCourse', id], () => hasCourse(id));
  return (
    <Page title="আমার ইনকাম প্লান">
      {planPages.map(page =>
        page.type !== COURSE || bought ? (
          <MenuRow key={page.type} icon="receipt-outline" title={page.title} onPress={() => openRoute('IncomePlan', page)} />
        ) : null,
      )}
    </Page>
  );
}

/**
 * Used twice, for the referrer's own card and as the start of the sum, so that the two agree.
 */
const REFERRER = 5;
/** Another plan's figures under its title would be wrong ones. */
const UNKNOWN = plan('');
const words: Record<string, string> = {referer: 'ভেন্ডর রেফারার', outlet: 'আউটলেট রেফারার'};

/** How the commission of a service is shared out over the levels. */
export function IncomePlan({type, title, note, note2}: PlanPage) {
  const {rows, share, unit, referrer} = plans[Number(type)] ?? UNKNOWN;
  const ask = async () => {
    if (!rows) throw unusable('No such plan');
    const {data} = await second.get<Record<string, Row[]> | null>(`/api/incomeplan/${Number(type)}`);
    // Only an array passes: a null answer or a missing field becomes a failure, not a plan without
    // levels.
    if (!Array.isArray(data?.[rows])) throw unusable('No plan');
    return data[rows];
  };
  const total = (levels: Row[]) => {
    // The course's fifteen levels stand without one.
    if (Number(type) === COURSE && levels.length === 15) return null;
    // With a referrer, levels of 3 and 2 give 5 + 3 + 2 = 10; without one they give 5. A level
    // with no share adds 0 here, though its card shows a dash.
    const sum = levels.reduce((all, level) => all + Number(level[share] ?? 0), referrer ? REFERRER : 0);
    // Adding 0.1 and 0.2 gives 0.30000000000000004; toFixed(4) makes that '0.3000', and Number()
    // drops the zeros to leave 0.3.
    return <Share of="সর্বমোট" share={Number(sum.toFixed(4)) + unit} />;
  };
  return (
    <Levels
      title={title}
      notes={[note, note2]}
      of={rows}
      ask={ask}
      first={referrer ? <Share of={referrer} share={REFERRER + unit} /> : undefined}
      row={level => <Share of={`${words[level.channel] ?? 'চ্যানেল'} ${level.level ?? ''}`} share={(level[share] ?? '–') + unit} />}
      last={total}
    />
  );
}

const Share = ({of, share}: {of: string; share: string}) => (
  <Card title={of}>
    <DetailRows rows={[['কমিশন বন্টন', share, {color: colors.primary}]]} />
  </Card>
);
