/*
 * Opens a sheet in which a seller edits where buyers pay to. The record is fetched before the
 * sheet is presented, so a failed fetch doesn't put an empty form before a seller who has a
 * record. What is typed lives in the form until SAVE posts the whole record, and a refused check
 * or a failed post leaves the sheet open for another try.
 */
import {ScrollView, StyleSheet, Switch, Text} from 'react-native';
import {getMyVoucherPoint} from '../core/money/points';
import {Refusal, second, unusable} from '../core/servers/servers';
import {Buttons} from '../core/ui/Button';
import {Form, useForm, type Checks, type FormField} from '../core/ui/Form';
import {MenuRow} from '../core/ui/MenuRow';
import {isMobile} from '../core/ui/mobileNumber';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {toast} from '../core/ui/toast';
import {colors, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';

/** What buyers get to see of a seller; what else the server keeps with it goes back unchanged. */
type Seller = Record<string, any> & {user: {id: number}; status: number};

/**
 * Drawn in this order. A `rule` only goes with its field's hint; what stops a save are the checks
 * in the form below, so a changed rule for numbers belongs in both places.
 */
const fields: FormField<Seller>[] = [
  {
    name: 'status',
    label: 'Active/Inactive Mode :',
    kind: 'own',
    // The record holds the mode as a number: on is 1, off is 0. Number() lets a '1' that came as
    // text count as on too.
    draw: ({label, value, onChange, disabled}) => (
      <MenuRow
        title={label}
        end={
          <Switch accessibilityLabel={label} disabled={disabled} value={Number(value) === 1} onValueChange={on => onChange(on ? 1 : 0)} />
        }
      />
    ),
  },
  {name: 'bKashNumber', label: 'Bkash Mobile Number', kind: 'phone', rule: isMobile, hint: 'Bkash Mobile number is Invalid!'},
  {name: 'nagadNumber', label: 'Nagad Mobile Number', kind: 'phone', rule: isMobile, hint: 'Nagad Mobile number is Invalid!'},
  {name: 'bank', label: 'Bank Information:', kind: 'own', draw: ({label}) => <Text style={type.title}>{label}</Text>},
  {name: 'bankName', label: 'Bank Name'},
  {name: 'accountName', label: 'Bank Account Name'},
  {name: 'accountNumber', label: 'Bank Account Number'},
  {name: 'branch', label: 'Branch Name'},
];

function VoucherPointSettingForm({seller, close}: {seller: Seller; close: () => void}) {
  const {values, set} = useForm(seller);
  const [save, busy] = useAction(async () => {
    const checks: Checks = [
      [isMobile(values.bKashNumber ?? ''), 'Bkash Number Invalid!', 'Bkash Number!'],
      [isMobile(values.nagadNumber ?? ''), 'Nagad Number Invalid!', 'Nagad Number!'],
    ];
    // The first failing check is the one told: with both numbers empty that is Bkash, and Nagad
    // comes up at the next try.
    const wrong = checks.find(([passes]) => !passes);
    if (wrong) throw new Refusal(wrong[1], wrong[2]);
    // Has to succeed before the sheet closes, since closing gives up what was typed.
    await second.post('/api/saveVoucherPointSetting', values);
    close();
    toast.done('Settings Save Successfull.');
  });
  return (
    <Sheet open stays={busy} title="Voucher Point Settings" onClose={close}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Form fields={fields.map(field => ({...field, disabled: busy}))} values={values} set={set} />
      </ScrollView>
      <Buttons
        row={[
          {caption: 'CLOSE', color: colors.quiet, disabled: busy, onPress: close},
          {caption: 'SAVE', busy, onPress: save},
        ]}
      />
    </Sheet>
  );
}

/** Lets a seller change where buyers pay to; who has no record yet begins with an empty one. */
export async function openSettings(id: number) {
  // Three ways on: 'Failed' is told and ends here, a 200 without a user is thrown as unusable, and
  // any other status counts as having no record yet.
  const answer = await getMyVoucherPoint(id);
  if (answer === 'Failed') return toast.fail('Network Failed!');
  if (answer.status === 200 && !answer.data?.user) throw unusable('No record');
  // The id ties the new record to this member; status 1 lets it begin as active.
  const empty = {user: {id}, status: 1, bKashNumber: '', nagadNumber: '', bankName: '', accountName: '', accountNumber: '', branch: ''};
  void present<void>(close => <VoucherPointSettingForm seller={answer.status === 200 ? (answer.data as Seller) : empty} close={close} />);
}

const styles = StyleSheet.create({content: {gap: space.m}});
