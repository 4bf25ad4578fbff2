/*
 * Shows a card of member counts for each channel and a closing card with their sums. One load
 * feeds both: its answer fills the list and is added up again for the footer, so the sums match
 * the cards above them. Without an answer the page shows a loader, or a message with a retry once
 * the load has failed and none is running.
 */
import {useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {List} from '../core/ui/List';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {colors} from '../core/ui/tokens';
import {askCounts, type Count} from './channels';

/** How many members there are on each level, and altogether. */
export function ChannelCounts() {
  const {id} = useUser()!;
  const {data, busy, failed, reload} = useLoad(['channelCounts', id], () => askCounts(id), {once: true});
  // Number() matters if counts come as text: '2' and '3' add up to 5, where a bare + would make
  // '023'.
  const total = (field: keyof Count) => (data ?? []).reduce((sum, count) => sum + Number(count[field]), 0);
  return (
    <Page title="আমার রেফারকৃত চ্যানেল এর তথ্য" still>
      {data ? (
        <List
          data={data}
          keyExtractor={({channel}) => String(channel)}
          renderItem={({item}) => <Level title={`Channel ${item.channel}`} {...item} />}
          ListFooterComponent={
            <Level title="Gross Total" total={total('total')} business={total('business')} customer={total('customer')} />
          }
        />
      ) : failed && !busy ? (
        <Message text="চ্যানেলের তথ্য দেখানো যাচ্ছে না।" retry={reload} />
      ) : (
        <Loader width={320} height={100} />
      )}
    </Page>
  );
}

const Level = ({title, total, business, customer}: Omit<Count, 'channel'> & {title: string}) => (
  <Card title={title}>
    <DetailRows
      rows={[
        ['মোট : ', total, {large: true}],
        ['বিজনেস একাউন্ট : ', business, {color: colors.accent}],
        ['কাস্টমার একাউন্ট  : ', customer],
      ]}
    />
  </Card>
);
