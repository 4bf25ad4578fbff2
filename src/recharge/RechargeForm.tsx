/*
 * Draws the recharge form for one of two kinds of buyer, each with the history that suits it. The
 * buyer, the member and the switch's `renew` make up the `way` that `MoneyForm` works by, while
 * the route's parameters become the values it is filled with. A customer who isn't signed in gets
 * no link to the history.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useMemo, useRef} from 'react';
import {TutorialCommonScreen} from '../core/lessons/TutorialCommonScreen';
import {useUser} from '../core/member/session';
import {MoneyForm} from '../core/money/MoneyForm';
import {useSwitch} from '../core/money/rechargeSwitch';
import {openRoute} from '../core/routes/openRoute';
import {Card} from '../core/ui/Card';
import {IconBanner} from '../core/ui/IconBanner';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {recharges} from './afterwards';
import {filledBy, type RechargePrefill} from './prefill';
import {recharge} from './rechargeTransfer';
import type {Buyer} from './requests';

/** Tops up a phone. What the route is opened with fills the form, also while it stands. */
function RechargeForm({buyer}: {buyer: Buyer}) {
  const user = useUser();
  const params = useRoute().params as RechargePrefill | undefined;
  const {renew} = useSwitch('recharge');
  const way = useMemo(() => recharge(buyer, user, renew), [buyer, user, renew]);
  // Kept until the route has other parameters, because the effect below tells a new filling from a
  // mere redraw by the object's identity.
  const given = useMemo(() => params && filledBy(params), [params]);
  // Starts with the first filling, so opening the form doesn't renew the switch a second time.
  const taken = useRef(given);
  // A number or an offer that comes into a standing form asks for the switch again, since
  // recharges may have been shut meanwhile.
  useEffect(() => {
    // A look at the history changes the parameters, too.
    if (given !== taken.current && (given?.number || given?.offer)) renew();
    taken.current = given;
  }, [given, renew]);
  return (
    <>
      <Page>
        <IconBanner icon="phone-portrait-outline" title={way.title} />
        <Card>
          <MoneyForm way={way} given={given} />
        </Card>
        {buyer === 'customer' && user ? (
          <MenuRow title="রিচার্জ হিস্ট্রি" icon="time-outline" onPress={() => openRoute(...recharges)} />
        ) : null}
        {buyer === 'business' ? <MenuRow title="রিচার্জ ক্যাশব্যাক হিস্ট্রি" icon="gift-outline" to="RechargeCommissionHistoryScreen" /> : null}
      </Page>
      <TutorialCommonScreen data="mobileRechargeTutorials" />
    </>
  );
}

export const RechargePackScreen = () => <RechargeForm buyer="business" />;
export const RechargeCustomerScreen = () => <RechargeForm buyer="customer" />;
