/*
 * Opens a sheet of scrolling detail rows whose promise settles once it's closed, by the button or
 * the sheet itself; a call made meanwhile gets null and opens nothing.
 */
import {ScrollView} from 'react-native';
import {Button} from './Button';
import {DetailRows, type Detail} from './DetailRows';
import {once, present} from './present';
import {Sheet} from './Sheet';

const show = (title: string, rows: readonly Detail[], close = 'বন্ধ করুন') =>
  present<void>(end => (
    <Sheet open title={title} onClose={end}>
      <ScrollView>
        <DetailRows rows={rows} />
      </ScrollView>
      <Button caption={close} onPress={end} />
    </Sheet>
  ));

/** Shows a row's details in a sheet. */
export const showDetails = once(show);
