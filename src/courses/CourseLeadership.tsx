/*
 * Draws one level of leadership from its entry in `levels` and the loaded targets. The level's own
 * `due` chooses between the award and `LevelTargets`, and both refresh the same data.
 */
import {AwardPanel} from '../core/member/AwardPanel';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Page} from '../core/ui/Page';
import {accepted, useAction} from '../core/ui/useAction';
import {awardOf} from './awards';
import {LevelTargets} from './LevelTargets';
import {levels, type Level} from './levels';
import {claimAward, useTargets} from './requests';
import {Waiting} from './Waiting';

/** A level of leadership: its targets, or once they're reached the award, from which the member may start it over. */
function CourseLeadership({level}: {level: Level}) {
  const {number, due, next, again, history, rewarded} = level;
  const {id} = useUser()!;
  const targets = useTargets(number, {getClassStep: history && number, getrewarddata: rewarded && number});
  const {data, busy, reload} = targets;
  // `accepted` turns an answer that isn't a success into a failure, which `useAction` tells. The
  // reload is awaited, so the button stays busy until the new targets are there.
  const [claim, claiming] = useAction(async () => {
    try {
      accepted(await claimAward(id, number));
    } finally {
      // Without an answer the new targets tell whether it was done.
      await reload();
    }
  });
  if (!data) return <Waiting of="লিডারশীপ এর তথ্য" {...targets} />;
  const {own, overall} = data;
  // An overall type of '2' has reached levels 1 and 2, but not 3. A missing type becomes NaN,
  // which reaches none.
  const reached = Number(overall.type) >= number;
  if (!due(reached, Number(own.view) === 1))
    return <LevelTargets level={level} reached={reached} targets={data} refresh={{busy, reload}} />;
  return (
    <Page refresh={{busy, reload}}>
      <Card>
        <AwardPanel {...awardOf(overall, [own.type, next && own.recenttype], next && (() => openRoute(next)))}>
          {again ? <Button caption={again} busy={claiming} onPress={claim} /> : null}
        </AwardPanel>
      </Card>
    </Page>
  );
}

/**
 * Call it once for each level, outside of rendering: every call makes a new component type, and
 * React would mount the screen afresh.
 */
export const levelScreen = (number: Level['number']) =>
  function LevelScreen() {
    return <CourseLeadership level={levels[number - 1]} />;
  };
