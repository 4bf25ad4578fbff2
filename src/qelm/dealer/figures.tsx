import {currentUser, useUser} from '../../core/member/session';
import {useLoad} from '../../core/servers/queries';
import {main, unusable} from '../../core/servers/servers';
import {askRatings} from '../../core/shop/askRatings';
import {Ratings} from '../../core/shop/Ratings';
import {SalesSummary, salesWords, type Sales} from '../../core/shop/SalesSummary';
import {historyScreen} from '../histories';
import {askQelm} from '../requests';

const askReviews = () => askRatings('', 'qelmapi/getproductratings');

/** What members say of the goods from this dealer point; the dealer answers each of them once, on the shop's server. */
export const QelmVendorRatingScreen = () => (
  <Ratings
    load={useLoad(['dealer', useUser()!.id, 'ratings'], askReviews)}
    replier={({vendorname}) => vendorname}
    reply={({id}, text) => main('url', {submitreplay: text, id, uid: currentUser()?.id})}
  />
);

async function askSales() {
  const {earnings} = await askQelm<{earnings?: Sales[] | null}>('vendorearnings', {vendorearnings: 1, vendorholidaystatus: 1});
  if (earnings === undefined) throw unusable('No earnings');
  return earnings?.[0] ?? {};
}

/** What the dealer point has sold. */
export const QelmVendorEarningDashboard = () => (
  <SalesSummary words={salesWords} load={useLoad(['dealer', useUser()!.id, 'sales'], askSales)} />
);

/** What the dealer point has earned by that. */
export const QelmVendorHistory = historyScreen('ট্রান্সেকশন হিস্ট্রি', 'getearnings');
