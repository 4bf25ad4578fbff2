/*
 * Shows a member's portrait, pressable only if `pic` is given; a press opens the full picture.
 */
import {Pressable} from 'react-native';
import {Portrait} from '../member/Portrait';
import {fileAddress} from '../servers/servers';

/** A member's picture, which opens when there is one. */
export function Face({pic, size}: {pic?: string; size: number}) {
  if (!pic) return <Portrait size={size} />;
  const uri = fileAddress('profile', pic);
  // The viewer is loaded on a press, not with each face shown.
  const open = async () => (await import('../ui/showPictures')).showPictures([uri]);
  return (
    <Pressable role="button" aria-label="ছবি বড় করুন" onPress={open}>
      <Portrait uri={uri} size={size} />
    </Pressable>
  );
}
