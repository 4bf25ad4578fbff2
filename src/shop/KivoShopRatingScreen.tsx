import {useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import {askRatings} from '../core/shop/askRatings';
import {Ratings} from '../core/shop/Ratings';

/** What buyers say of a product, and the vendor's replies. */
export const KivoShopRatingScreen = ({productid}: {productid: number | string}) => (
  <Ratings load={useLoad(['ratings', useUser()?.id, String(productid)], () => askRatings(productid))} />
);
