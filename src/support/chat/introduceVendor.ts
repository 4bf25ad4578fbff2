import {enterChat, introduce} from '../../core/messages/chatAccount';
import {currentUser} from '../../core/member/session';
import {askDashboard, isVendor} from '../../core/shop/vendor';

/** Partners see a vendor by the shop's name, too, which may have changed. */
export async function introduceVendor() {
  const user = currentUser();
  if (!user || !(await isVendor(user.id))) return;
  const {shopinfo} = await askDashboard();
  if (shopinfo?.name && currentUser()?.id === user.id) await introduce(await enterChat(), user, shopinfo.name);
}
