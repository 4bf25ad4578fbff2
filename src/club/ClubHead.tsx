import {StyleSheet, View} from 'react-native';
import {Banner, Bar} from '../core/ui/Banner';
import {Image} from '../core/ui/Image';
import {colors} from '../core/ui/tokens';
import {clubPicture} from './requests';

/** Above the club's pages: its name, its banner or a picture of what the page is about, and a heading. */
export const ClubHead = ({picture, tall, heading}: {picture?: string; tall?: boolean; heading?: string}) => (
  <View>
    <Bar title="কিভো বিজনেজ ক্লাব" />
    {picture === undefined ? (
      <Banner label="কিভো বিজনেজ ক্লাব" height={180} picture={require('../../assets/banner/business-club.webp')} />
    ) : (
      <Image source={{uri: clubPicture(picture)}} resizeMode="cover" style={[styles.picture, tall && styles.tall]} />
    )}
    {heading ? <Bar title={heading} /> : null}
  </View>
);

const styles = StyleSheet.create({
  picture: {height: 180, backgroundColor: colors.blank},
  tall: {height: 250},
});
