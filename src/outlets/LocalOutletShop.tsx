/*
 * Shows two tabs around the member's place, one with outlets and one with products, and a tutorial
 * below them. Both tabs are the same Nearby list, told apart by the fetcher, the way a row is
 * drawn, and the kinds to choose from. Pressing an outlet opens it through openOutlet, while a
 * product opens its details with its whole record handed along.
 */
import {Text} from 'react-native';
import {TutorialCommonScreen} from '../core/lessons/TutorialCommonScreen';
import {categories} from '../core/places/categories';
import {askOutletKinds, type Outlet} from '../core/places/outlets';
import {openRoute} from '../core/routes/openRoute';
import {getOutletNearbyProducts, getOutletNearbyShop, type Row} from '../core/servers/lists';
import {fileAddress} from '../core/servers/servers';
import {PictureCell} from '../core/ui/PictureCell';
import {Tabs} from '../core/ui/Tabs';
import {type} from '../core/ui/tokens';
import {banner, ordering} from './heads';
import {Nearby} from './Nearby';
import {openOutlet} from './openOutlet';
import {outletProductPicture, PriceAndStars} from './productParts';

/**
 * The picture's name falls back to an empty text, and a missing category leaves the line under the
 * name blank.
 */
const outlet = (shop: Row) => (
  <PictureCell
    picture={{uri: fileAddress('outlet_application', shop.bannarPic ?? '')}}
    name={shop.shopName}
    onPress={() => openOutlet(shop as Outlet)}>
    <Text numberOfLines={1} style={type.quiet}>
      {shop.shopCat?.name}
    </Text>
  </PictureCell>
);

const product = (item: Row) => (
  <PictureCell
    picture={outletProductPicture(item.image)}
    name={String(item.name ?? '').toUpperCase()}
    onPress={() => openRoute('ProductDetails', {item})}>
    <PriceAndStars price={item.price} />
  </PictureCell>
);

const tabs = [
  {
    title: 'নিকটস্থ আউটলেট',
    // Nearby builds its list keys from the name, so the two tabs need different ones. Just this
    // tab lets the person look around another place.
    draw: () => (
      <Nearby
        elsewhere
        name="outletsNearby"
        fetcher={getOutletNearbyShop}
        row={outlet}
        head={ordering}
        empty="আপনার নিকটস্থ কোনো আউটলেট পাওয়া যায়নি।"
        kinds={askOutletKinds}
        prompt="আউটলেট ক্যাটাগরি সিলেক্ট করুন ..."
      />
    ),
  },
  {
    title: 'নিকটস্থ পণ্য',
    // The arrow puts off the call of categories until the choices are asked for.
    draw: () => (
      <Nearby
        name="productsNearby"
        fetcher={getOutletNearbyProducts}
        row={product}
        head={banner}
        empty="আপনার নিকটস্থ কোনো পণ্য পাওয়া যায়নি।"
        kinds={() => categories(0)}
        prompt="প্রোডাক্ট ক্যাটেগরি নির্বাচন করুন ..."
      />
    ),
  },
];

/** The outlets around the member and what they sell, and where a purchase at one is reported. */
export const LocalOutletShop = () => (
  <>
    <Tabs tabs={tabs} />
    <TutorialCommonScreen data="outletUserTutorials" />
  </>
);
