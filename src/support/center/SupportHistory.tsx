/*
 * Lists the rooms of one status for reading, at first those of whoever looks. Supervisors can
 * choose another supporter and search by name. A tap opens the room's history even while it is in
 * progress, where the dashboard would open the chat.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {SupportUser} from '../../core/messages/support';
import {Page} from '../../core/ui/Page';
import {space} from '../../core/ui/tokens';
import {PROCESSING} from './requests';
import {kinds, readRoom, RoomList} from './RoomList';
import {isSupervisor, StaffOnly} from './StaffOnly';
import {SupporterChoice} from './wishes';

type Params = {type: number};

/** The rooms in progress or the completed ones, of any supporter or of all. */
export const SupportHistory = ({type}: Params) => <StaffOnly>{me => <History type={type} me={me} />}</StaffOnly>;

function History({type, me}: Params & {me: SupportUser}) {
  const [supporter, setSupporter] = useState(me.id);
  // Made a number in case the route carries a string. Whatever isn't PROCESSING shows the
  // completed rooms.
  const running = Number(type) === PROCESSING;
  const free = isSupervisor(me);
  // The list's key changes with status and supporter, so each choice starts a new list with an
  // empty search.
  return (
    <Page still title={running ? 'প্রসেসিং' : 'কমপ্লিট'}>
      {free ? (
        <View style={styles.head}>
          <SupporterChoice value={supporter} onChange={setSupporter} />
        </View>
      ) : null}
      <RoomList
        key={`${type} ${supporter}`}
        kind={running ? kinds.processing : kinds.complete}
        me={me}
        supporter={supporter}
        tap={readRoom}
        searched={free}
      />
    </Page>
  );
}

const styles = StyleSheet.create({head: {padding: space.m, paddingBottom: 0}});
