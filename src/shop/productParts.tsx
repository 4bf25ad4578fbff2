import {StyleSheet, Text} from 'react-native';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {colors, space, type} from '../core/ui/tokens';
import type {OpenProduct} from './useProduct';

/** In a product's place: it's on its way, it couldn't be had, or it's gone. */
export function ProductMissing({page: {data, failed, busy, reload}}: {page: OpenProduct}) {
  // Comes first: an answer without a product means it's gone, so no retry is offered.
  if (data) return <Message text="পণ্যটি আর পাওয়া যাচ্ছে না।" />;
  // A running retry is busy, so the skeleton replaces this message meanwhile.
  if (failed && !busy) return <Message text="পণ্যটি দেখানো যাচ্ছে না।" retry={reload} />;
  return (
    <Page>
      <Skeleton
        lines={[
          [330, 50],
          [250, 230],
          [60, 60, 4],
          [330, 40],
          [160, 160, 2],
        ]}
      />
    </Page>
  );
}

export const SectionTitle = ({title}: {title: string}) => (
  <Text role="heading" style={[type.heading, styles.section]}>
    {title}
  </Text>
);

const styles = StyleSheet.create({
  section: {padding: space.m, paddingBottom: space.xs, textAlign: 'center', color: colors.primary},
});
