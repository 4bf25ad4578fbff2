import {Pressable, StyleSheet} from 'react-native';
import {isRoute, openRoute} from '../routes/openRoute';
import {fileAddress} from '../servers/servers';
import {Button} from '../ui/Button';
import {Image} from '../ui/Image';
import {showPictures} from '../ui/showPictures';
import {colors, radius} from '../ui/tokens';
import type {InboxMessage} from './notices';

/** What came with a message, if anything did; a tap shows it large. */
export function MessagePicture({folder, name}: {folder: 'inbox' | 'notification'; name?: string | null}) {
  if (!name) return null;
  const uri = fileAddress(folder, name);
  return (
    <Pressable role="button" aria-label="ছবি বড় করুন" onPress={() => showPictures([uri])}>
      <Image source={{uri}} resizeMode="contain" style={styles.picture} />
    </Pressable>
  );
}

/** The staff's composer names three screens that have become one. */
const routeNamed = (link?: string) => (/^IncomeSummaryComponent[123]$/.test(link ?? '') ? 'IncomeSummaryRootScreen' : link);

/** Leads where a message of the staff says, if that's one of the app's screens. */
export function MessageLink({link, others, leave}: Pick<InboxMessage, 'link' | 'others'> & {leave?: () => void}) {
  const route = routeNamed(link);
  if (!isRoute(route)) return null;
  const go = () => {
    leave?.();
    openRoute(route as 'Home');
  };
  return <Button caption={others || 'বিস্তারিত দেখুন'} color={colors.action} onPress={go} />;
}

const styles = StyleSheet.create({picture: {height: 200, borderRadius: radius.m, backgroundColor: colors.line}});
