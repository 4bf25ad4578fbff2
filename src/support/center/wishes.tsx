/*
 * Keeps what somebody looks for in two states: `wish` is what the fields show, `asked` is what has
 * really been asked for. Each field reports its change through `enter`, which merges it into the
 * wish and, unless told to wait, passes the result on to `asked`. Both begin with the member's own
 * id and today as first and last day.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {SupportUser} from '../../core/messages/support';
import {useLoad} from '../../core/servers/queries';
import {Button} from '../../core/ui/Button';
import {Choice} from '../../core/ui/Choice';
import {DateField} from '../../core/ui/DateField';
import {isoDay} from '../../core/ui/days';
import {space} from '../../core/ui/tokens';
import {askSupporters, type Wish} from './requests';
import {isSupervisor} from './StaffOnly';

/** Lets a supervisor choose whose work it's about; 0 stands for all. */
export function SupporterChoice({value, onChange}: {value: number | string; onChange: (supporter: number | string) => void}) {
  // Until the supporters are loaded, or if that fails, the entry for all is the only choice.
  const {data = []} = useLoad(['supporters'], askSupporters, {once: true});
  return (
    <Choice
      label="Supporters"
      value={value}
      onChange={onChange}
      options={[{value: 0, label: 'All Suppoters'}, ...data.map(({id, name}) => ({value: id, label: name}))]}
    />
  );
}

/** What reviews and figures are asked for: `asked` follows what is entered, the last day only with the next change or the button. */
export function useWish(me: SupportUser) {
  const today = isoDay(new Date());
  const [wish, setWish] = useState<Wish>({supporter: me.id, from: today, to: today});
  const [asked, setAsked] = useState({...wish, turn: 0});
  const enter = (changes: Partial<Wish>, now = true) => {
    const next = {...wish, ...changes};
    setWish(next);
    // The turn makes each request a new one: SEARCH with unchanged fields still takes `asked` from
    // turn 0 to turn 1.
    if (now) setAsked({...next, turn: asked.turn + 1});
  };
  return {me, wish, asked, enter};
}

/**
 * Takes the result of `useWish` as it is. Who isn't a supervisor gets no choice, so the supporter
 * stays the member's own id.
 */
export const WishFields = ({me, wish: {supporter, from, to}, enter}: ReturnType<typeof useWish>) => (
  <>
    {isSupervisor(me) ? <SupporterChoice value={supporter} onChange={chosen => enter({supporter: chosen})} /> : null}
    <View style={styles.row}>
      <View style={styles.part}>
        <DateField label="শুরু" value={from} onChange={day => enter({from: isoDay(day)})} />
      </View>
      <View style={styles.part}>
        <DateField label="শেষ" value={to} onChange={day => enter({to: isoDay(day)}, false)} />
      </View>
    </View>
    <Button caption="SEARCH" onPress={() => enter({})} />
  </>
);

const styles = StyleSheet.create({row: {flexDirection: 'row', gap: space.s}, part: {flex: 1}});
