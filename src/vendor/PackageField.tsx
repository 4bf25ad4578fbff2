/*
 * Offers the promotion packages as a choice inside a form, and spells out the days and the price
 * of the chosen one. The form keeps the price as a text, and the package is found again by it.
 */
import {Text} from 'react-native';
import {useLoad} from '../core/servers/queries';
import {accepted} from '../core/ui/useAction';
import {askShop} from '../core/shop/askShop';
import {Choice} from '../core/ui/Choice';
import type {OwnField} from '../core/ui/Form';
import {Message} from '../core/ui/Message';
import {type} from '../core/ui/tokens';

type Package = {days: number | string; price: number | string};

/**
 * An answer without a list counts as no packages.
 */
const askPackages = async () => accepted(await askShop<{promotionprice?: Package[]}>({vendorPromotedProducts: 0})).promotionprice ?? [];

/** For how long a product is promoted, and what that costs. The server knows a package by its price. */
function PackageField({label, value, onChange, disabled}: OwnField<string>) {
  const {data: packages, failed, reload} = useLoad(['promotionPackages'], askPackages, {once: true});
  if (failed && !packages) return <Message text="প্যাকেজগুলো দেখানো যাচ্ছে না।" retry={reload} />;
  // Compared as texts, so a price of 50 or '50' matches the value '50'. Prices have to differ, as
  // the first match is taken.
  const chosen = packages?.find(({price}) => String(price) === value);
  return (
    <>
      <Choice
        label={label}
        options={(packages ?? []).map(({days, price}) => ({value: String(price), label: `${days}`}))}
        value={value}
        onChange={onChange}
        disabled={disabled}
      />
      {chosen ? <Text style={type.body}>{`এই প্রোডাক্ট টি ${chosen.days} দিনের জন্য প্রমোট করুন মাত্র ${chosen.price} টাকায়`}</Text> : null}
    </>
  );
}

export const packageField = {
  name: 'amount',
  label: 'কত দিন এর জন্য প্রমোট করতে চান',
  kind: 'own',
  // Drawn as an element, so the hooks belong to PackageField and not to the form around it.
  draw: (field: OwnField<string>) => <PackageField {...field} />,
} as const;
