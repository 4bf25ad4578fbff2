import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {askCounts, GLANCE, kinds} from './channels';
import {tellFailure} from './tellFailure';

/** The kinds of members whom somebody has referred. */
export function MyChannelRootScreen() {
  const {id} = useUser()!;
  // Only the page at a glance shows them, which then needn't wait.
  const {busy, reload} = useLoad(['channelCounts', id], () => tellFailure(askCounts(id)));
  return (
    <Page title="আমার রেফারকৃত চ্যানেল এর তথ্য" refresh={{busy, reload}}>
      {kinds.map(({type, label}) => (
        <MenuRow key={type} icon="people-outline" title={label} onPress={() => openRoute('MyChannel', {type})} />
      ))}
      <MenuRow icon="people-outline" title="একনজরে আমার চ্যানেল" onPress={() => openRoute('MyChannel', {type: GLANCE})} />
    </Page>
  );
}
