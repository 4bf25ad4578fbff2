import type {Award} from '../core/member/AwardPanel';
import {ItemRow} from '../core/ui/ItemRow';
import {List} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {once, present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import type {Overall, Reached} from './requests';

/** An award in the words that all levels share. */
export const awardOf = ({geetings, geetings2, rankdate}: Overall, labels: Award['labels'], onNext?: () => unknown): Award => ({
  labels,
  greeting: geetings,
  closing: geetings2,
  date: rankdate,
  onNext,
});

const row = ({item: {title, date, status}}: {item: Reached}) => (
  <ItemRow
    name={title}
    lines={[`অর্জনের তারিখ : ${date}`, 'Leadership Fund Validity : ']}
    state={[status, status === 'Active' ? 'done' : 'refused']}
  />
);

/** What the member has reached so far, and whether it still brings a share of the fund. */
export const showHistory = once((reached: Reached[]) =>
  present<void>(close => (
    <Sheet open title="আপনার লিডারশীপ হিস্ট্রি সমূহ" onClose={close}>
      <List
        data={reached}
        keyExtractor={(_, place) => String(place)}
        renderItem={row}
        ListEmptyComponent={<Message text="এখনো কিছু নেই।" />}
      />
    </Sheet>
  )),
);
