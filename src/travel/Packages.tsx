/*
 * Shows the package of the chosen level and lets a member ask for its price by name and address.
 * `journeys` holds what differs between omrah and hajj: the route of the history and the keys of
 * the record. The level is kept in `Packages` and handed to `Package`, which reads the text from
 * the travel desk.
 */
import {useState} from 'react';
import {StyleSheet, Text} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Message} from '../core/ui/Message';
import {Segments} from '../core/ui/Segments';
import {Skeleton} from '../core/ui/Skeleton';
import {colors, font, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {useTravelDesk} from './requests';
import {submit} from './submit';

/**
 * The value is the place in this list, and `Package` uses it as an index: the second label gets 1
 * and shows `packages[of][1]`. The order here must therefore match that of the desk's packages.
 */
const levels = ['ইকোনমি', 'বিজনেস', 'ভি আই পি'].map((label, value) => ({value, label}));
const journeys = {
  omrah: {history: 'OmrahHistory', keys: ['omrahname', 'omrahaddress']},
  hajj: {history: 'HajjHistory', keys: ['hajjname', 'hajjaddress']},
} as const;
type Props = {of: keyof typeof journeys};

/** The packages for pilgrims, whose price a member can ask for. */
export function Packages({of}: Props) {
  const {history, keys} = journeys[of];
  const [level, setLevel] = useState(0);
  const [apply, busy] = useAction(async () => {
    const fields = [
      {name: 'name', label: 'গ্রাহকের নাম'},
      {name: 'address', label: 'গ্রাহকের ঠিকানা'},
    ];
    // The fields have the same names for both journeys and are renamed on the way out: for hajj,
    // `name` goes as `hajjname` and `address` as `hajjaddress`.
    await submit({text: 'বিস্তারিত জানতে আপনার তথ্য দিয়ে আবেদন করুন', fields, formName: of, yes: 'আবেদন করুন', no: ''}, ({name, address}) => ({
      [keys[0]]: name,
      [keys[1]]: address,
    }));
  });
  return (
    <Card>
      <Segments quietLabel label="প্যাকেজ" options={levels} value={level} onChange={setLevel} />
      <Package of={of} level={level} />
      <Button caption="মূল্য জিজ্ঞাসা করুন" color={colors.primary} busy={busy} onPress={apply} />
      <Button caption="আপনার রিকোয়েস্ট সমূহ দেখুন" onPress={() => openRoute(history)} />
    </Card>
  );
}

function Package({of, level}: Props & {level: number}) {
  const {data, busy, reload} = useTravelDesk({once: true});
  const chosen = data?.packages[of][level];
  if (chosen) {
    return (
      <>
        <Text style={styles.title}>{chosen.title}</Text>
        <Text style={type.body}>{chosen.text}</Text>
      </>
    );
  }
  // A package at hand was drawn above, even during a reload. What is left is either still loading
  // or has nothing for this level, and then a retry is offered.
  return busy ? (
    <Skeleton
      lines={[
        [290, 30],
        [290, 80],
      ]}
    />
  ) : (
    <Message text="প্যাকেজের বিবরণ এখন দেখানো যাচ্ছে না।" retry={reload} />
  );
}

const styles = StyleSheet.create({title: {fontSize: font.large, fontWeight: 'bold', color: colors.primary}});
