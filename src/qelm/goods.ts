import {main, type MainApiAnswer} from '../core/servers/servers';
import {rowsOf, type Row} from '../core/servers/lists';
import {queryClient, useLoad} from '../core/servers/queries';

type Id = number | string;
type Amount = number | string;

/** One of the own goods, as a seller's list holds it. */
export type Good = Row & {
  /** Its place in the list, by which the phone's cart and the orders call it. Another answer may give it to other goods. */
  sl: Id;
  name: string;
  price: Amount;
  price_retail?: Amount;
  percent?: Amount;
  points: Amount;
  stock: Amount;
  img1?: string;
  vendorid: Id;
  delivery_charge?: Amount;
  /** A cell that stays blank. */
  empty?: boolean;
};
type Seller = {vendorname?: string; banner?: string | null; products: Good[]};

/** Servers write null for a price that isn't known. Taken for 0, the goods would be ordered for nothing. */
export const isPriced = (price: unknown) => Number.isFinite(parseFloat(String(price)));

/** The company itself, as a seller. Everybody else is a dealer point. */
export const isCompany = (vendorid: Id) => Number(vendorid) === 1;

async function askSeller(vendorid: Id, search?: string): Promise<Seller> {
  const {products, success, ...seller} = await main<MainApiAnswer & Omit<Seller, 'products'> & {products?: Good[]}>(
    'qelmapi/vendorsproduct',
    {search, vendorid},
  );
  return {...seller, products: rowsOf(products, {success}) as Good[]};
}

const keyOf = (vendorid: Id) => ['qelmGoods', String(vendorid)];
/** A seller with all that they offer; it comes at once. */
export const useSeller = (vendorid: Id) => useLoad(keyOf(vendorid), () => askSeller(vendorid));
/** Has what shows them ask anew, since some have been sold. */
export const renewGoods = (vendorid: Id) => queryClient.invalidateQueries({queryKey: keyOf(vendorid)});
/** The seller's goods as they were last told. */
export const knownGoods = (vendorid: Id) => queryClient.getQueryData<Seller>(keyOf(vendorid))?.products ?? [];

/** Which of them a text finds. Their places count within the result, so only the ids say which they are. */
export const useFound = (vendorid: Id, text: string) =>
  useLoad([...keyOf(vendorid), text], async () => (await askSeller(vendorid, text)).products.map(({id}) => String(id)), {
    enabled: text !== '',
  });

export type GoodDetails = {
  Name: string;
  stock: Amount;
  resellPrice: Amount;
  description?: string;
  vendorid: Id;
  vendorname?: string;
} & Partial<Record<`image${1 | 2 | 3 | 4}`, string>>;

/** Everybody sees the same, so the server wants no member's number. */
export const askGood = (vid: Id, id: Id) =>
  main<{singleproduct?: GoodDetails; reports?: string[]}>('qelmapi/getsingleproductdetails', {vid, id, uid: 1});
