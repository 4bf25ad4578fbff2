/*
 * Collects the wishes for a flight, shows them once more for a yes, and hands the record to
 * `submit`. The values live in `useKeptForm`, the airports come from the travel desk, and
 * `fieldsOf` turns both into the fields that are drawn and that `complete` goes through before
 * anything is asked.
 */
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {isoDay} from '../core/ui/days';
import {DetailRows} from '../core/ui/DetailRows';
import {Form} from '../core/ui/Form';
import {colors} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {useKeptForm} from '../core/ui/useKeptForm';
import {airportsOf, empty, fieldsOf, isRound, OTHER} from './flightFields';
import {useTravelDesk} from './requests';
import {submit} from './submit';

/** Asks the agents for the price of a ticket. */
export function FlightForm() {
  const {data} = useTravelDesk({once: true});
  const {values, set, clear, tries, complete, formName, unsure} = useKeptForm('flight', empty);
  // Until the desk has answered, the list of cities is empty and the choice rests on the airports
  // that `airportsOf` knows by itself.
  const airports = airportsOf(data?.cities ?? [], values);
  const fields = fieldsOf(airports, values.date);
  const [ask, busy] = useAction(async () => {
    if (!complete(fields)) return;
    const {triptype, typedFrom, typedTo, date, back, tripclass, travellercount} = values;
    // `OTHER` is only a mark, so the typed name takes its place: `from: 'other'` with `typedFrom:
    // 'Sylhet'` becomes `Sylhet`. The map has no such key, so the row below shows the typed name
    // itself.
    const [from, to] = [values.from === OTHER ? typedFrom : values.from, values.to === OTHER ? typedTo : values.to];
    const rows = [
      ['কোন এয়ারপোর্ট থেকে', airports.get(from) ?? from],
      ['কোন এয়ারপোর্টে', airports.get(to) ?? to],
      ['ভ্রমণ এর তারিখ', isoDay(date)],
      ['ভ্রমণ এর ধরণ', triptype],
      ['টিকেটের ধরণ', tripclass],
      ['ভ্রমণকারীর সংখ্যা', travellercount],
    ] as const;
    // The server knows this record by its keys, so the way back is in it for each kind of trip.
    const record = {from, to, travellercount, triptype, tripclass, date, return: isRound(values) ? back : 'Select'};
    const ending = await submit({formName, text: () => <DetailRows rows={rows} />, yes: 'আবেদন করুন', no: ''}, () => record);
    if (ending !== 'done') return;
    clear();
    // The airports stay for the next request and the rest goes back to its beginning. This has to
    // follow `clear`, which would otherwise take them away too.
    set({...values, triptype: empty.triptype, date: empty.date, tripclass: empty.tripclass, travellercount: empty.travellercount});
  });
  return (
    <Card>
      <Form fields={fields} values={values} set={set} tries={tries} formName={formName} unsure={unsure} />
      <Button caption="সাবমিট করুন" color={colors.primary} busy={busy} onPress={ask} />
      <Button caption="আপনার রিকোয়েস্ট সমূহ দেখুন" onPress={() => openRoute('AirHistory')} />
    </Card>
  );
}
