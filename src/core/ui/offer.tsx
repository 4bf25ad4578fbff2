import Ionicons from '@expo/vector-icons/Ionicons';
import type {IconName} from './Field';
import {ItemRow} from './ItemRow';
import {once, present} from './present';
import {Sheet} from './Sheet';
import {colors} from './tokens';
import {tellProblem} from './useAction';

/** One thing that can be done with what a row or a card shows. */
export type Offered = {icon: IconName; title: string; text: string; run: () => unknown};

/** Asks what is to be done with something, and does it. */
export const offer = once(async (options: readonly Offered[]) => {
  const chosen = await present<Offered | null>(close => (
    <Sheet scrolls open onClose={() => close(null)}>
      {options.map(option => (
        <ItemRow
          key={option.title}
          sign={<Ionicons name={option.icon} size={26} color={colors.accent} />}
          name={option.title}
          lines={[option.text]}
          onPress={() => close(option)}
        />
      ))}
    </Sheet>
  ));
  await Promise.resolve(chosen?.run()).catch(tellProblem);
});
