/*
 * Decides at each press whether a screen opens, from the kind of member and, for customers, from
 * what they have paid for. The checks run from cheap to costly, so the server is asked only when
 * the local ones leave the matter open.
 */
import {isOutletPaid} from '../core/member/outletPaid';
import {currentUser, isAssociate, isCustomer} from '../core/member/session';
import {openRoute, presence} from '../core/routes/openRoute';
import {askPriceRole} from '../core/shop/usePriceRole';
import {once} from '../core/ui/present';
import {toast} from '../core/ui/toast';
import {tellProblem} from '../core/ui/useAction';

type Name = keyof ReactNavigation.RootParamList;

/** Open to every member, whatever they pay for. */
const free: Name[] = ['FaqScreen', 'SpecialPackSellerApplication'];

/** The gate of the business home: what a customer may open depends on what they subscribe to. */
export const NavigateScreen = once(async (name: Name, params?: object) => {
  const open = () => openRoute(name as 'Home', params as never);
  const user = currentUser();
  if (name === 'MobileRecharge') return open();
  if (!user) return openRoute('SignIn');
  if (free.includes(name) || isAssociate(user)) return open();
  // A signed-in user who is neither associate nor customer gets no reaction.
  if (!isCustomer(user)) return;
  // Taken before the first wait, so that it can tell afterwards whether the reseller steps may
  // still go on.
  const there = presence();
  if (name === 'KivoShopReselProduct') {
    try {
      // Role 1 opens the screen; another role leads on to the trial offer, and a failed request is
      // reported without offering one.
      if ((await askPriceRole(user.id)) === 1) return there() && open();
    } catch (problem) {
      return tellProblem(problem);
    }
    const {offerTrial} = await import('../core/shop/offerTrial');
    return there() && offerTrial(user.id);
  }
  if (await isOutletPaid(user.id)) return open();
  if (name === 'LocalOutletShop') return openRoute('OutletPaymentScreen');
  toast.warn('এই সেবা টি যারা শুধুমাত্র লোকাল আউটলেট কাস্টমার সাবস্ক্রিপশন অথবা বিজনেস সাবস্ক্রিপশন করেছেন তাদের জন্য প্রযোজ্য');
});
