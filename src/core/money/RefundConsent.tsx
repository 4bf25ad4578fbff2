/*
 * Draws the tick by which a person agrees to the return and refund policy, with the policy's text
 * in a sheet behind the tick's link. Whether they agreed is held by the caller and passes through
 * `policycheck` and `setPolicycheck`; the component itself keeps only whether the sheet is open.
 * The same tick also serves as a form field, which `consent` declares and `consented` turns into a
 * rule.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, Text} from 'react-native';
import {parse, plain} from '../device/store';
import {useLoad} from '../servers/queries';
import {Button} from '../ui/Button';
import type {OwnField} from '../ui/Form';
import {Sheet} from '../ui/Sheet';
import {Tick} from '../ui/Tick';
import {colors, space, type} from '../ui/tokens';

/** What a policy is for. */
export type PolicyType =
  | 'business_subscription'
  | 'nagad_voucher'
  | 'uddakta_voucher'
  | 'bank_voucher'
  | 'bank_recharge_point'
  | 'bank_recharge_merchant'
  | 'nagad_coupon'
  | 'bank_coupon'
  | 'shoppolicy'
  | 'rechargepolicy'
  | 'driverpackpolicy'
  | 'coursepolicy'
  | 'vendorpaypolicy';

type Props = {policytype: PolicyType; policycheck: boolean; setPolicycheck: (agreed: boolean) => void};

/**
 * The stored text is parsed as one object with a policy under each type. When nothing usable is
 * stored, the empty object makes the look-up miss, and the sheet shows its fallback sentence.
 */
const readPolicies = async () => parse<Record<string, unknown>>(await plain.get('policy')) ?? {};

/** The tick without which a purchase or a request for payment doesn't go on, and the policy that it's about. */
export function RefundConsent({policytype, policycheck, setPolicycheck}: Props) {
  // The key names no policy type because the whole object is loaded, and `policytype` picks from
  // it below.
  const {data: policies} = useLoad(['policies'], readPolicies);
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <Tick label="আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।" value={policycheck} onChange={setPolicycheck}>
      <Text role="link" onPress={() => setOpen(true)} style={[type.body, styles.link]}>
        আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।
      </Text>
      <Sheet open={open} centred badge="information" title="রিটার্ন এন্ড রিফান্ড পলিসি" onClose={close}>
        <ScrollView>
          <Text style={[type.body, styles.policy]}>
            {String(policies?.[policytype] || 'পলিসিটি এখন দেখানো যাচ্ছে না। ইন্টারনেট সংযোগ দেখে অ্যাপটি আবার চালু করুন।')}
          </Text>
        </ScrollView>
        <Button caption="OK" onPress={close} />
      </Sheet>
    </Tick>
  );
}
export {RefundConsent as policyModal};

/** The consent as a field of a form, which `consented` checks. */
export const consent = (policytype: PolicyType) =>
  ({
    name: 'consent',
    label: 'আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।',
    kind: 'own',
    value: false,
    // The form's value and setter go straight into the tick, so the form owns the consent,
    // beginning at false.
    draw: ({value, onChange}: OwnField<boolean>) => <RefundConsent policytype={policytype} policycheck={value} setPolicycheck={onChange} />,
  }) as const;
/**
 * A pair in the shape of the entries in `accountRules`: the condition first, then what is said
 * when it doesn't hold.
 */
export const consented = ({consent: given}: {consent: boolean}) => [given, 'রিটার্ন এন্ড রিফান্ড পলিসি তে সম্মতি দিন'] as const;

const styles = StyleSheet.create({
  link: {flex: 1, paddingVertical: space.s, color: colors.accent},
  policy: {textAlign: 'justify'},
});
