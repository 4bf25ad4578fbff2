import Ionicons from '@expo/vector-icons/Ionicons';
import {type ImageSourcePropType} from 'react-native';
import {settings} from '../../settings';
import {queryText} from '../servers/servers';
import {Image} from '../ui/Image';
import {colors} from '../ui/tokens';

/** Where the main API server shows a member's picture. */
export const memberPicture = (pic?: string | null) =>
  pic ? `${settings.mainApi}/public/viewimage?${queryText({filename: `profile/${pic}`})}` : undefined;

/** A member's picture, or what stands for one. */
export const Portrait = ({uri, blank, size}: {uri?: string; blank?: ImageSourcePropType; size: number}) =>
  uri || blank ? (
    <Image source={uri ? {uri} : blank} style={{width: size, height: size, borderRadius: size / 2}} />
  ) : (
    <Ionicons name="person-circle-outline" size={size} color={colors.border} />
  );
