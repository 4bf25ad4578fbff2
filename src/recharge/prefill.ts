import {offering, operatorNamed, operators, type OperatorCode} from '../core/money/gateways';
import {mobileNumber} from '../core/ui/mobileNumber';

/** What the phone book, the favourites, the offers and links fill a recharge form with; the rest stays as it is. */
export type RechargePrefill = {
  number?: string;
  mamount?: string | number;
  operator?: string;
  opType?: string;
  /** The operator's name in the lists of offers; it counts more than the code. */
  opName?: string;
  /** An offer's text, its mark's place in the list of operators, and how long it lasts. */
  opMiniTe?: string;
  logoicon?: number;
  duration?: string;
};

export type Filled = {number: string; amount: string | number; operator: OperatorCode | ''; type: 'Prepaid' | 'Postpaid' | ''};
/** An offer that has been taken over. It's only bought while the form holds what it costs and whose it is. */
export type Offer = {title: string; duration?: string; mark: (typeof offering)[number]; holds: Partial<Filled>};
export const stillHolds = ({holds}: Offer, form: Filled) =>
  (Object.keys(holds) as (keyof Filled)[]).every(name => String(form[name]) === String(holds[name]));

/** A link may say anything: what is no operator and no kind of card stays away. */
export function filledBy({number, mamount, operator = '', opType, opName, opMiniTe, logoicon, duration}: RechargePrefill) {
  const code = operatorNamed(opName) ?? (Object.hasOwn(operators, operator) && operator);
  const given = Object.entries({amount: mamount, operator: code, type: ['Prepaid', 'Postpaid'].includes(opType!) && opType}).filter(
    ([, value]) => value,
  );
  const holds: Partial<Filled> = Object.fromEntries(given);
  const offer: Offer | undefined = opMiniTe
    ? {title: opMiniTe, duration, mark: offering[Number(logoicon ?? 0)] ?? offering[0], holds}
    : undefined;
  return {...holds, ...(number && {number: mobileNumber(String(number))}), ...(offer && {offer})};
}
