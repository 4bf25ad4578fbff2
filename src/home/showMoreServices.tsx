/*
 * Shows a sheet with rows of service tiles that all share one press handler. The tiles are fixed
 * data without a handler; while the sheet is drawn, each is copied with `go` added, which for a
 * guest closes the sheet before it runs the press.
 */
import {member, soon} from '../core/member/member';
import {currentUser} from '../core/member/session';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {Tiles, type Tile} from '../core/ui/Tiles';

/**
 * Each inner array becomes one `Tiles` row, in this order. `press` is missing from the type
 * because the handler needs `close`, which exists only inside `present`.
 */
const services: Omit<Tile, 'press'>[][] = [
  [
    {title: 'বাস টিকেট', icon: 'bus', look: 'magenta'},
    {title: 'প্রফেশনাল সার্ভিস', icon: 'construct', look: 'amber'},
    {title: 'টিউশন মিডিয়া ', icon: 'school', look: 'rose'},
    {title: 'প্রোপার্টি মিডিয়া', icon: 'business', look: 'blue'},
    {title: 'হোটেল বুকিং', icon: 'bed', look: 'violet'},
  ],
  [
    {title: 'বিকাশ নগদ', icon: 'cash', look: 'magenta'},
    {title: 'ফুড ডেলিভারী', icon: 'fast-food', look: 'amber'},
    {title: 'ইউটিলিটি বিল', icon: 'battery-charging', look: 'magenta'},
    {title: 'বাজার সদাই', icon: 'basket', look: 'blue'},
    {title: 'পার্সেল ডেলিভারী', icon: 'cube', look: 'violet'},
  ],
];

/** Shows the services that are still to come. */
export const showMoreServices = () =>
  present<void>(close => {
    const press = member(soon());
    // A guest is led to the sign-in, which the sheet would cover.
    const go = () => {
      // Asked at the press rather than when the sheet is built, so it goes by who is signed in at
      // that moment.
      if (!currentUser()) close();
      press();
    };
    return (
      <Sheet scrolls open title="আরও দেখুন" onClose={close}>
        {services.map((tiles, row) => (
          <Tiles key={row} tiles={tiles.map(tile => ({...tile, press: go}))} />
        ))}
      </Sheet>
    );
  });
