import {ScrollView} from 'react-native';
import {Button} from '../ui/Button';
import {DetailRows, type Detail} from '../ui/DetailRows';
import {present} from '../ui/present';
import {Sheet} from '../ui/Sheet';

type Props = {
  title: string;
  rows: readonly Detail[];
  submit: string;
  /** The button wants to be held for half a second. */
  longPress?: boolean;
};

/** Shows what is about to go out, and tells whether the person lets it go: the last question of a transfer. */
export const showPreview = ({title, rows, submit, longPress}: Props) =>
  present<boolean>(close => (
    <Sheet open title={title} onClose={() => close(false)}>
      <ScrollView>
        <DetailRows rows={rows} />
      </ScrollView>
      <Button caption={submit} longPress={longPress} onPress={() => close(true)} />
    </Sheet>
  ));
