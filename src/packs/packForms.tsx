/*
 * Builds the two forms with which an agent publishes a pack or changes one. Both take their fields
 * from fieldsOf and hand a transfer to moneyScreen, which runs checks before send, and send calls
 * savePack. The limits on price and cash back belong to a new pack; an edit asks just for readable
 * values. After a save both lead to a shelf of the seller's dashboard: a new pack to the active
 * one, a changed pack to the one its saved status names.
 */
import {readAmount} from '../core/money/amounts';
import {moneyScreen} from '../core/money/MoneyForm';
import {transfer} from '../core/money/transfer';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {ChoiceChain} from '../core/ui/ChoiceChain';
import {firstFailure, type Checks, type OwnField} from '../core/ui/Form';
import {changeRows} from '../core/ui/List';
import {toast} from '../core/ui/toast';
import {packLocations, savePack} from './requests';

/**
 * The one level of the ChoiceChain below. packLocations is handed over uncalled, and its options
 * use the name as value, so a pack stores the location's name and not its id.
 */
const location = {field: 'location', label: 'Customer Location', placeholder: 'Select Customer Location...', options: packLocations};
/**
 * Turns {voice: 'Voice'} into [{value: 'voice', label: 'Voice'}]: the key is what gets saved, the
 * word is what people read.
 */
const asOptions = (words: Record<string, string>) => Object.entries(words).map(([value, label]) => ({value, label}));
const same = (...words: string[]) => words.map(word => ({value: word, label: word}));

/**
 * Form fields hold text. A missing amount becomes an empty field, while 0 stays '0', because ??
 * replaces just null and undefined.
 */
const textOf = (amount: unknown) => String(amount ?? '');

/** What an amount of a new pack has to be. */
const between = (text: string, least: number): Checks => [
  [(readAmount(text) ?? 0) >= least, `Amount Minimum ${least} Tk`, 'Error!'],
  [(readAmount(text) ?? 0) <= 1000, 'Amont Maximum 1000 Tk', 'Error!'],
];
/**
 * Spread into a field, this judges its text while the form is being filled in. With a least of 9,
 * '8' gets the minimum message and '1001' the maximum one. Text that can't be read, such as '1e3',
 * counts as 0 and so falls below the minimum. An empty field gets the blank hint, if there is one,
 * instead of a message about limits.
 */
const limited = (least: number, blank?: string) => ({
  rule: (text: string) => !firstFailure(between(text, least)),
  hint: (text: string) => (text ? firstFailure(between(text, least)) : blank),
});

/** The fields of a pack with what it has, or of a new one. */
const fieldsOf = ({details, amount, cashBack, operator, pack, location: place}: Partial<Row> = {}, isNew = false) =>
  [
    {name: 'details', label: 'Pack (Ex. 5GB, 100Min, 50SMS, 30Days)', value: details},
    {name: 'amount', label: 'Price', value: textOf(amount), ...(isNew && limited(9, 'Amount Field Note Empty!'))},
    {name: 'cashBack', label: 'Cash Back', kind: 'amount', value: textOf(cashBack), ...(isNew && limited(1))},
    {
      name: 'operator',
      label: 'Operator',
      placeholder: 'Select Operator...',
      kind: 'choice',
      value: operator,
      options: same('Grameen Phone', 'Robi', 'Airtel', 'Banglalink', 'Teletalk', 'Skitto'),
    },
    {
      name: 'pack',
      label: 'Package',
      placeholder: 'Select Package...',
      kind: 'choice',
      value: pack,
      options: asOptions({voice: 'Voice', internet: 'Internet', bundle: 'Bundle'}),
    },
    {
      name: 'location',
      label: location.label,
      kind: 'own',
      value: place ?? '',
      draw: ({values, set, disabled}: OwnField<string>) => (
        <ChoiceChain name="packs" levels={[location]} values={values} set={set} disabled={disabled} />
      ),
    },
  ] as const;

// Nothing moves, but a pack that is sent twice is on offer twice.
const common = {movesNothing: true, close: 'CLOSE'} as const;
const openShelf = (shelf: 'active' | 'inactive') => openRoute('SpecialPackSellerDashboard', {tab: 'packs', shelf});

/**
 * Needs nothing from its route, so its transfer is built once, when the module loads. The edit
 * form depends on the pack it is given and therefore passes a function.
 */
export const SpecialPackVendorAddForm = moneyScreen(
  transfer({
    ...common,
    title: 'ড্রাইভ অফার প্যাকেজ এড ফরম',
    fields: fieldsOf({}, true),
    submit: 'SUBMIT',
    // The same limits as at the fields, applied once more on submit. An empty cash back skips
    // them, as it is optional; a typed '0' is a non-empty text, so it is checked and fails the
    // minimum of 1.
    checks: ({details, operator, pack, amount, cashBack}) => [
      // Buyers look for packs by their kind.
      [Boolean(details && operator && pack && amount), 'All Fields Required!', 'Required!'],
      ...between(amount, 9),
      ...(cashBack ? between(cashBack, 1) : []),
    ],
    // An empty cashBack is taken out of the body altogether rather than sent as ''. There is no id
    // among the values, which is what makes savePack publish a new pack.
    send: ({cashBack, ...typed}, {id}) => savePack({...typed, uid: id, type: 'Prepaid', ...(cashBack && {cashBack})}),
    // Where the agent can look when the answer got lost: the pack may be on the active shelf
    // already, and sending it again could put it on offer twice.
    outcomeAt: () => openShelf('active'),
    done: () => toast.done('Your Pack Successfully Added!', {title: 'Good Job!'}),
    next: () => openShelf('active'),
  }),
  {keeps: true},
);

export const SpecialPackVendorEditForm = moneyScreen(({item: pack}: {item: Row}) => {
  // It may have been blocked or opened again meanwhile: the server's answer tells where it lies.
  let saved = pack;
  // Read when it is called, not when the form opens, so it sees the status that send has stored in
  // saved. Without an answer that is still the status the pack came with.
  const open = () => openShelf(Number(saved.status) === 1 ? 'active' : 'inactive');
  return transfer({
    ...common,
    title: 'ড্রাইভ অফার প্যাকেজ আপডেট ফরম',
    id: `own pack ${pack.id}`,
    fields: fieldsOf(pack),
    submit: 'UPDATE',
    // The price must be readable and not 0, but the limits of a new pack don't apply: 5 passes.
    // Cash back may be empty or '0', since Number('') is 0 too; '1e3' is 1000 to Number but null
    // to readAmount, so it is refused.
    checks: ({details, operator, pack: kind, location: place, amount, cashBack}) => [
      [
        Boolean(details && operator && kind && place && readAmount(amount)) && (Number(cashBack) === 0 || readAmount(cashBack) !== null),
        'Please enter all field value',
        'Warning!',
      ],
    ],
    async send(typed) {
      // The typed values come last and win over the old ones. The spread pack brings its id along,
      // without which the server would add a second pack.
      const outcome = await savePack({...pack, ...typed});
      if (outcome.done) saved = {...pack, ...outcome.answer};
      return outcome;
    },
    outcomeAt: open,
    done() {
      // Compares the answer with the status the form was opened with. If a pack came with 0 and
      // the answer says 1, it has changed shelves: its row is dropped from the loaded lists, as it
      // would be wrong on the old shelf. Otherwise the row takes on the saved values in place.
      const moved = Number(saved.status) !== Number(pack.status);
      changeRows(['agentPacks'], row => (row.id !== pack.id ? row : moved ? null : {...row, ...saved}));
      toast.done('Your Pack edited Successfully', {title: 'Good Job!'});
    },
    next: open,
  });
});
