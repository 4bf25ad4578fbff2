import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {member, soon, Tiles, type Tile} from './pieces';

const press = member(soon());
const services: Tile[][] = [
  [
    {title: 'বাস টিকেট', icon: 'bus', look: 'magenta', press},
    {title: 'প্রফেশনাল সার্ভিস', icon: 'construct', look: 'amber', press},
    {title: 'টিউশন মিডিয়া ', icon: 'school', look: 'rose', press},
    {title: 'প্রোপার্টি মিডিয়া', icon: 'business', look: 'blue', press},
    {title: 'হোটেল বুকিং', icon: 'bed', look: 'violet', press},
  ],
  [
    {title: 'বিকাশ নগদ', icon: 'cash', look: 'magenta', press},
    {title: 'ফুড ডেলিভারী', icon: 'fast-food', look: 'amber', press},
    {title: 'ইউটিলিটি বিল', icon: 'battery-charging', look: 'magenta', press},
    {title: 'বাজার সদাই', icon: 'basket', look: 'blue', press},
    {title: 'পার্সেল ডেলিভারী', icon: 'cube', look: 'violet', press},
  ],
];

/** Shows the services that are still to come. */
export const showMoreServices = () =>
  present<void>(close => (
    <Sheet open title="আরও দেখুন" onClose={close}>
      {services.map((tiles, row) => (
        <Tiles key={row} tiles={tiles} />
      ))}
    </Sheet>
  ));
