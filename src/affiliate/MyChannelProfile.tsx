/*
 * Turns one referred member's row into a sheet of plain lines under that member's name; the row
 * comes in complete as a prop, so nothing is loaded here.
 */
import type {Row} from '../core/servers/lists';
import {showDay} from '../core/ui/days';
import {MenuRow} from '../core/ui/MenuRow';
import {SheetPage} from '../core/ui/SheetPage';

/** What a member may see of somebody whom they have referred. */
export function MyChannelProfile({userpm: {userName, number, status, jDate, jTime, aDate, aTime}}: {userpm: Row}) {
  // A status of 1 or '1' counts as business; any other gets the customer wording and no activation
  // line.
  const business = Number(status) === 1;
  // A missing time is dropped, so the day stands without a trailing space.
  const at = (day: string, time?: string) => [showDay(day), time].filter(Boolean).join(' ');
  const rows = [
    {icon: 'call-outline', title: String(number ?? '')},
    {icon: 'briefcase-outline', title: business ? 'বিজনেস একাউন্ট' : 'কাস্টমার একাউন্ট'},
    {icon: 'calendar-outline', title: `রেজিষ্ট্রেশন তারিখ ও সময় : ${at(jDate, jTime)}`},
    ...(business ? [{icon: 'checkmark-circle-outline', title: `এক্টিভেশন তারিখ ও সময় : ${at(aDate, aTime)}`} as const] : []),
  ] as const;
  return (
    <SheetPage title={userName}>
      {rows.map(row => (
        <MenuRow key={row.icon} {...row} end={<></>} />
      ))}
    </SheetPage>
  );
}
