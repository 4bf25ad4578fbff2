/*
 * Shows the outlet that the phone keeps under OPENED, with its products and its facts in two tabs.
 * No outlet comes with the route: openOutlet writes it to the store and to the query cache under
 * the same key, and this page reads it from there.
 */
import {parse, plain} from '../core/device/store';
import type {Outlet} from '../core/places/outlets';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Tabs} from '../core/ui/Tabs';
import {AllProductSingleShop} from './AllProductSingleShop';
import {OPENED} from './openOutlet';
import {SingleShopDetails} from './SingleShopDetails';

/** An outlet as its customers see it: the one that was opened last. */
export function ShopDetails() {
  // A phone without room keeps the former one.
  const {data: outlet, busy} = useLoad([OPENED], async () => parse<Outlet>(await plain.get(OPENED)), {once: true});
  // Nothing is drawn while the store is being read, so the hint below can't flash up before a kept
  // outlet arrives.
  if (!outlet?.id)
    return busy ? null : (
      <Message text="কোনো আউটলেট নির্বাচন করা হয়নি।" action="নিকটস্থ আউটলেট" onPress={() => openRoute('LocalOutletShop')} />
    );
  const tabs = [
    {title: 'সকল পণ্য', draw: () => <AllProductSingleShop outlet={outlet} />},
    {title: 'আউটলেটের তথ্য', draw: () => <SingleShopDetails outlet={outlet} />},
  ];
  // The outlet's id as key mounts the tabs afresh for another outlet, so no state inside them
  // carries over.
  return (
    <Page still>
      <Tabs key={outlet.id} tabs={tabs} />
    </Page>
  );
}
