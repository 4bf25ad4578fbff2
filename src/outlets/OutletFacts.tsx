import type {ReactElement} from 'react';
import {Text} from 'react-native';
import type {Outlet} from '../core/places/outlets';
import {openRoute} from '../core/routes/openRoute';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {MenuRow} from '../core/ui/MenuRow';
import {type} from '../core/ui/tokens';

/** What an outlet tells of itself, to its owner and to customers alike. All have the same hours. */
export const OutletFacts = ({outlet, way}: {outlet: Outlet; /** Below the address, such as how to get there. */ way?: ReactElement}) => (
  <>
    <Card>
      <DetailRows
        rows={[
          ['কিভো গ্রাহকদের জন্য ক্যাশব্যাক', `${outlet.discount ?? '–'}%`, {large: true}],
          ['আউটলেট খোলার সময়', '08:00 AM'],
          ['আউটলেট বন্ধ হওয়ার সময়', '10:00 PM'],
        ]}
      />
    </Card>
    <Card title="এই আউটলেট এর পণ্য বা সেবা সমুহঃ">
      <Text selectable style={type.body}>
        {outlet.details}
      </Text>
    </Card>
    <Card title="আউটলেট এর ঠিকানাঃ">
      <Text selectable style={type.body}>
        {outlet.address}
      </Text>
      {way}
    </Card>
    <MenuRow title="আউটলেট ফেস্টুন" icon="qr-code-outline" note="Download" onPress={() => openRoute('OutletFestoon', {shopinfo: outlet})} />
  </>
);
