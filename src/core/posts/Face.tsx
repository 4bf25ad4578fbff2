import Ionicons from '@expo/vector-icons/Ionicons';
import {Image, Pressable} from 'react-native';
import {fileAddress} from '../servers/servers';
import {colors} from '../ui/tokens';

/** A member's picture, which opens when there is one. */
export function Face({pic, size}: {pic?: string; size: number}) {
  const round = {width: size, height: size, borderRadius: size / 2};
  if (!pic) return <Ionicons name="person-circle-outline" size={size} color={colors.border} />;
  const uri = fileAddress('profile', pic);
  const open = async () => (await import('../ui/showPictures')).showPictures([uri]);
  return (
    <Pressable role="button" aria-label="ছবি বড় করুন" onPress={open}>
      <Image source={{uri}} style={round} />
    </Pressable>
  );
}
