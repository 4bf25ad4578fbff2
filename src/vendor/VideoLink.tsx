/*
 * Lets a form take one video link, from YouTube or Facebook. Each button notes its service in the
 * form's linktype and opens the same sheet, where the link is typed.
 */
import {useState} from 'react';
import {Text} from 'react-native';
import {Button} from '../core/ui/Button';
import {Field} from '../core/ui/Field';
import type {OwnField} from '../core/ui/Form';
import {Sheet} from '../core/ui/Sheet';
import {colors, type} from '../core/ui/tokens';

/** A film of the product at one of two services. */
export function VideoLink({label, value, onChange, disabled, values, set}: OwnField<string | undefined>) {
  const [open, setOpen] = useState(false);
  // Nothing is saved or undone here: each change has already gone to the form through onChange, so
  // OK and closing the sheet do the same.
  const close = () => setOpen(false);
  const begin = (linktype: string) => {
    // The form holds one link, and linktype says whose it is.
    set({linktype});
    setOpen(true);
  };
  return (
    <>
      <Button
        small
        caption="পণ্যের ইউটিউব ভিডিও লিংক দিন ( যদি থাকে )"
        color={colors.primary}
        disabled={disabled}
        onPress={() => begin('youtube')}
      />
      <Button small caption="পণ্যের ফেইসবুক ভিডিও লিংক দিন ( যদি থাকে )" disabled={disabled} onPress={() => begin('facebook')} />
      {value ? <Text style={type.body}>{`${String(values.linktype).toUpperCase()} LINK :\n${value}`}</Text> : null}
      <Sheet open={open} centred title={label} onClose={close}>
        <Field label={label} quietLabel kind="long" value={value ?? ''} onChange={onChange} />
        <Button caption="OK" onPress={close} />
      </Sheet>
    </>
  );
}
