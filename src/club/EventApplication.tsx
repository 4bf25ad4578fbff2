/*
 * Shows one event and, below it, how the reader's application stands or the button to apply.
 * `Found` supplies the event; `Joining` then reads the club membership and the application's
 * status and chooses what to draw from the two. After an application was sent, or may have been,
 * the status query is reset so that the server is asked again.
 */
import {StyleSheet, Text, View} from 'react-native';
import {member} from '../core/member/member';
import {useUser} from '../core/member/session';
import {queryClient, useLoad} from '../core/servers/queries';
import {askAndSend} from '../core/ui/askAndSend';
import {Button} from '../core/ui/Button';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {toast} from '../core/ui/toast';
import {colors, radius, space, type} from '../core/ui/tokens';
import {EventPage} from './EventPage';
import {CLUB, Found, useMembership} from './records';
import {ACCEPTED, applyToEvent, checkStatus, REJECTED, standing, WAITING, type About, type ClubEvent} from './requests';

/** An event, for members to join. */
export const EventApplication = ({event}: {event: About}) => (
  <Found list="events" about={event}>
    {found => (
      <EventPage event={found}>
        <Joining event={found} />
      </EventPage>
    )}
  </Found>
);

/** How far the reader's application is, or the way to apply. Whom the server told nothing about may have applied long ago. */
function Joining({event}: {event: ClubEvent}) {
  const user = useUser();
  const mine = useMembership();
  // Event and user are both part of the key, so a status kept for one account or event is not
  // shown for another. For a guest the query stays off.
  const key = [CLUB, 'status', event.id, user?.id];
  const application = useLoad(key, () => checkStatus(event.id), {enabled: !!user});

  const apply = async () => {
    // WAITING has to be tested first: it is not ACCEPTED either, and would otherwise get the toast
    // that tells the reader to become a member.
    if (standing(mine.data) === WAITING) return toast.fail('আপনার মেম্বারশিপ আবেদন টি প্রক্রিয়াদীন রয়েছে');
    if (standing(mine.data) !== ACCEPTED) return toast.fail('আপনাকে বিজনেস ক্লাবের সদস্য  হতে  হবে।');
    // The membership's id is sent, not the user's. `mine.data!` rests on the check above, which
    // lets only an accepted membership through.
    const send = () => applyToEvent(event.id, mine.data!.id);
    const ending = await askAndSend({
      title: 'ইভন্টে আবেদন করুন',
      text: `${event.title}\n\nআপনি আবেদন করতে আগ্রহি?`,
      yes: 'YES',
      no: 'NO',
      send,
    });
    // What was known before would offer it once more while the servers are slow, or don't answer.
    if (ending === 'done' || ending === 'unknown') void queryClient.resetQueries({queryKey: key});
  };

  // A known status comes before the checks below, so it shows even when the membership failed to
  // load. Any other standing falls through to them.
  switch (standing(application.data)) {
    case WAITING:
      return <Text style={[styles.state, styles.waiting]}>আপনার আবেদন টি প্রক্রিয়াধীন রয়েছে</Text>;
    case ACCEPTED:
      return <Text style={[styles.state, styles.joined]}>আপনি ইতিমধ্যে এই ইভেন্টে জয়েন করেছেন</Text>;
    case REJECTED:
      return (
        <View style={styles.rejected}>
          <Text style={type.title}>{'আপনার আবেদন  টি বাতিল করা হয়েছে'}</Text>
          <Text selectable style={styles.reason}>
            {application.data?.message}
          </Text>
        </View>
      );
  }
  // The button needs both answers, since `apply` judges by the membership. If the membership has
  // arrived and the status has failed, the message appears and its retry loads the status alone;
  // while either is still busy, the loader shows.
  const asked = [mine, application];
  if (!user || asked.every(({data}) => data !== undefined))
    return <Button caption="আমি আগ্রহি" color={colors.primary} onPress={member(apply)} />;
  if (asked.some(({busy}) => busy)) return <Loader width={320} height={48} />;
  return (
    <Message text="আপনার আবেদনের অবস্থা জানা যায়নি।" retry={() => asked.forEach(({data, reload}) => data === undefined && void reload())} />
  );
}

const styles = StyleSheet.create({
  state: {...type.title, padding: space.l, overflow: 'hidden', borderRadius: radius.m, textAlign: 'center', color: colors.white},
  waiting: {backgroundColor: colors.primary},
  joined: {backgroundColor: colors.good},
  rejected: {alignItems: 'center', gap: space.s},
  reason: {...type.body, textAlign: 'center', color: colors.danger},
});
