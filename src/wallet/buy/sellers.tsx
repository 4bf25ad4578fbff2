/*
 * Lists the members who sell voucher points and shows the offers that can be bought of one of
 * them. A row opens the ways to pay with its seller as `userparm`, and that parameter travels on
 * to the offers screen for the chosen way. There it serves only to find the seller again in a
 * fresh answer of the server, and the forms are made from what was found. Both screens ask through
 * `askSellers`.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useId} from 'react';
import {useUser} from '../../core/member/session';
import {OfferList} from '../../core/money/OfferList';
import {openRoute} from '../../core/routes/openRoute';
import {getVoucherPointVendorList} from '../../core/servers/lists';
import {useLoad} from '../../core/servers/queries';
import {fileAddress} from '../../core/servers/servers';
import {useReturn} from '../../core/ui/inView';
import {ItemRow} from '../../core/ui/ItemRow';
import {PagedList, usePagedList} from '../../core/ui/List';
import {Loader} from '../../core/ui/Loader';
import {Message} from '../../core/ui/Message';
import {Page} from '../../core/ui/Page';
import {colors} from '../../core/ui/tokens';
import {offersOf} from './offers';
import {fromSeller, payments, sellerCard, type Seller} from './fromSeller';

/** A seller whose account is gone can't be asked for anything. */
const askSellers = async () => ((await getVoucherPointVendorList.ask()) as Seller[]).filter(({user}) => user);

/** The members who sell voucher points, but for oneself. */
export function VoucherPointVendorList() {
  const uid = Number(useUser()!.id);
  // Both ids are made numbers first, so '7' and 7 are the same member.
  const page = async () => (await askSellers()).filter(({user}) => Number(user.id) !== uid);
  // `page` takes no position and returns the whole list, so a second page would repeat the first.
  // No answer can reach a length of Infinity.
  const list = usePagedList<Seller>({key: ['sellers', uid], page, rowsToGoOn: Infinity});
  useReturn(list.renew);
  return (
    <Page title="VOUCHER POINT LIST" still>
      <PagedList list={list} row={seller} empty="এই মুহূর্তে কেউ ভাউচার পয়েন্টস বিক্রি করছেন না।" />
    </Page>
  );
}

const seller = (userparm: Seller) => (
  <ItemRow
    picture={userparm.user.pic ? {uri: fileAddress('profile', userparm.user.pic)} : undefined}
    sign={userparm.user.pic ? undefined : <Ionicons name="person-circle-outline" size={56} color={colors.border} />}
    name={userparm.user.userName}
    lines={[userparm.user.number]}
    actions={[{caption: 'Purchase Voucher', onPress: () => openRoute('Voucher', {userparm})}]}
  />
);

/** What can be bought of a seller who is paid in one of the ways. */
const sellerOffers = (way: keyof typeof payments) =>
  function SellerOffers({userparm}: {userparm: Seller}) {
    const {title, family} = payments[way];
    // Asked anew at each opening, and of the server alone: an old number, or one that came with a link, may be anybody's.
    const {data, failed, reload} = useLoad(['seller', useId()], askSellers);
    // Only the id is taken from the parameter. Without a user it becomes NaN, which equals no id,
    // so the screen ends with a message and not with an offer.
    const known = data?.find(({user}) => Number(user.id) === Number(userparm.user?.id));
    // Three cases end here: an answer without this seller, a failure that can be tried again, and
    // an answer still awaited. An answer that is there goes before a failure.
    if (!known) {
      const nothing = data ? (
        <Message text="এই বিক্রেতা এখন ভাউচার পয়েন্টস বিক্রি করছেন না।" />
      ) : (
        <Message text="বিক্রেতার তথ্য দেখানো যাচ্ছে না।" retry={reload} />
      );
      return <Page title={title}>{data || failed ? nothing : <Loader width={320} height={100} />}</Page>;
    }
    // `known`, not `userparm`, goes into the form, so the payment details are those the server
    // just gave.
    return (
      <OfferList
        title={title}
        name={family}
        load={offersOf(family)}
        card={offer => sellerCard(way, offer)}
        way={offer => fromSeller(way, known, offer)}
      />
    );
  };

export const BkashVoucherScreen = sellerOffers('bkash');
export const NagadVoucherScreen = sellerOffers('nagad');
export const BankVoucherPointScreen = sellerOffers('bank');
