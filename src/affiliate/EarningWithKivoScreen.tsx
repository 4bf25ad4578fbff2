/*
 * Lists the ways of earning that have a row title, and passes the key of the tapped one to the
 * details page; buttons below lead to reports, channels and the policy. Alongside, it asks whether
 * the member has the course and keeps the answer on the phone. Nothing drawn here depends on that
 * answer.
 */
import {useEffect} from 'react';
import {plain} from '../core/device/store';
import {hasCourse} from '../core/lessons/hasCourse';
import {showBusinessPolicy} from '../core/member/businessPolicy';
import {useUser} from '../core/member/session';
import {useNoticeBoard} from '../core/messages/useNoticeBoard';
import {openRoute} from '../core/routes/openRoute';
import {heed} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {MenuRow} from '../core/ui/MenuRow';
import {SheetPage} from '../core/ui/SheetPage';
import {colors} from '../core/ui/tokens';
import {topics} from './topics';

/** Where the phone keeps whether its member has the course. */
const COURSE = 'isCoursePurchased';

/** The earning hub: the ways of earning, and what they have brought. */
export function EarningWithKivoScreen() {
  const {id} = useUser()!;
  useNoticeBoard('freelancer');
  useEffect(() => {
    // The answer is kept as the text 'true' or 'false'. Both are truthy when read back, so a
    // reader has to compare the text.
    hasCourse(id).then(
      has => plain.set(COURSE, String(has)),
      problem => {
        // After a failure the kept answer goes too: an older one could be out of date, or another
        // member's, as its key carries no id.
        heed(problem);
        return plain.remove(COURSE);
      },
    );
  }, [id]);
  return (
    <SheetPage title="আয় শুরু করুন কিভো এর সাথে">
      {Object.entries(topics).map(([paramiter, {row}]) =>
        row ? (
          <MenuRow key={paramiter} icon="bulb-outline" title={row} onPress={() => openRoute('EarningWithKivoDetails', {paramiter})} />
        ) : null,
      )}
      <Button arrow caption="ইনকাম রিপোর্ট" onPress={() => openRoute('IncomeReportRootScreen')} />
      <Button arrow caption="ইনকাম সামারি" onPress={() => openRoute('IncomeSummaryRootScreen')} />
      <Button arrow caption="গ্রাহক চ্যানেল" onPress={() => openRoute('MyChannelRootScreen')} />
      <Button arrow caption="বিজনেস সাবসক্রিপশন নীতিমালা" color={colors.primary} onPress={() => void showBusinessPolicy()} />
    </SheetPage>
  );
}
