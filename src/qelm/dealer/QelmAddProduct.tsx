/*
 * Describes the form with which a dealer point requests goods, and turns it into a screen. The
 * form gathers the chosen products with their quantities, a note and an address, and sends them in
 * one request. Success brings a toast and the dealer's dashboard.
 */
import {moneyScreen} from '../../core/money/MoneyForm';
import {outcomeIn} from '../../core/money/points';
import {transfer} from '../../core/money/transfer';
import {openRoute} from '../../core/routes/openRoute';
import {Card} from '../../core/ui/Card';
import type {OwnField} from '../../core/ui/Form';
import {MenuRow} from '../../core/ui/MenuRow';
import {toast} from '../../core/ui/toast';
import {postQelm} from '../requests';
import {isWhole, sentAs, type Wanted} from './stock';
import {StockField} from './StockField';

const required = 'নোট এবং এড্রেস প্রয়জন';

/**
 * It is built like a money transfer but moves none, so there is nothing to check against a balance
 * and `checks` is empty.
 */
const quotation = transfer({
  title: 'প্রোডাক্ট ক্রয়ের আবেদন করুন',
  movesNothing: true,
  fields: [
    {
      name: 'wanted',
      label: 'প্রোডাক্ট',
      kind: 'own',
      value: [],
      required: 'প্রোডাক্ট অথবা প্যাকেজ নির্বাচন করুন',
      // `every` is true for an empty list, so a missing choice is left to `required`; this rule
      // only judges the quantities of what was chosen.
      rule: (wanted: Wanted[]) => wanted.every(isWhole),
      hint: (wanted: Wanted[]) => (wanted.length ? 'প্রতিটির পরিমাণ লিখুন, অন্তত ১' : undefined),
      draw: (field: OwnField<Wanted[]>) => <StockField {...field} />,
    },
    {name: 'note', label: 'নোট লিখুন', kind: 'long', placeholder: 'পণ্যের আবেদনের জন্য নোট লিখুন', required},
    {name: 'address', label: 'ডেলিভারি ঠিকানা', placeholder: 'ডেলিভারি ঠিকানা লিখুন', required},
  ],
  close: null,
  submit: 'কোটেশন সাবমিট করুন',
  checks: () => [],
  send: async ({wanted, note, address}) => outcomeIn(await postQelm('quotationrequest', {}, {cartitem: sentAs(wanted), note, address})),
  // The list of requests is where a dealer can see whether this one has arrived.
  outcomeAt: () => openRoute('QelmPurchaseRequest'),
  done: () => toast.done('কোটেশন সফলভাবে সাবমিট হয়েছে', {title: 'Successful', hideAfter: 4000}),
  next: () => openRoute('QelmVendorDashboard'),
});

/** A dealer point asks the company for goods. What is chosen stays while the dealer looks up what is left of them. */
export const QelmAddProduct = moneyScreen(quotation, {
  keeps: true,
  below: (
    <Card title="কোটেশন হিস্ট্রি">
      <MenuRow icon="time-outline" title="আপনার আবেদনকৃত কোটেশন এর হিস্ট্রি দেখুন" to="QelmPurchaseRequest" />
    </Card>
  ),
});
