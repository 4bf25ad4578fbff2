import {Pressable, StyleSheet, Text, View} from 'react-native';
import {linkPreview} from '../core/device/linkPreview';
import {openLink} from '../core/device/links';
import {useLoad} from '../core/servers/queries';
import {Image} from '../core/ui/Image';
import {beginningOf, withoutLinks} from '../core/ui/texts';
import {colors, radius, space, type} from '../core/ui/tokens';

// Strangers write these texts: no pattern may try again from each of its letters, or a long one would hold up the phone.
const address =
  /https?:\/\/[^\s<>"]+|(?<![-@:%_+.~#?&/=a-zA-Z\d])[-@:%_+.~#?&/=a-zA-Z\d]{2,256}\.[a-z]{2,4}\b(\/[-@:%_+.~#?&/=a-zA-Z\d]*)?/;

/** The first web address in a text, which may lack its "https://". */
export function firstLink(text: unknown) {
  const link = typeof text === 'string' && address.exec(text)?.[0].replace(/(?<![.,;:!?)।])[.,;:!?)।]+$/, '');
  return link ? (/^https?:\/\//.test(link) ? link : `https://${link}`) : null;
}

/** What the first page that a text names says of itself; the bare link while nobody knows, since the text stands without it. A tap opens it. */
export function MetaPreview({text}: {text: unknown}) {
  const link = firstLink(text);
  const {data: page} = useLoad(['page', link], () => linkPreview(link!), {enabled: !!link, once: true});
  if (!link) return null;
  if (!page)
    return withoutLinks(text) === text ? null : (
      <Text role="link" numberOfLines={2} style={styles.link} onPress={() => void openLink(link)}>
        {beginningOf(link)}
      </Text>
    );
  return (
    <Pressable role="link" onPress={() => void openLink(link)} style={styles.card}>
      {page.picture ? <Image source={{uri: page.picture}} resizeMode="contain" style={styles.picture} /> : null}
      <View style={styles.texts}>
        {page.title ? (
          <Text numberOfLines={2} style={type.title}>
            {beginningOf(page.title)}
          </Text>
        ) : null}
        {page.description ? (
          <Text numberOfLines={3} style={type.quiet}>
            {beginningOf(page.description)}
          </Text>
        ) : null}
        {/* Its owner writes all the rest, also in the platform's name. The end of a long one tells whose it is. */}
        <Text numberOfLines={1} ellipsizeMode="head" style={styles.site}>
          {link.split(/[/?#]/)[2]}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: {...type.body, color: colors.accent},
  card: {overflow: 'hidden', borderRadius: radius.s, backgroundColor: colors.screen},
  picture: {width: '100%', height: 200},
  site: {...type.quiet, color: colors.accent},
  texts: {gap: space.xs, padding: space.m},
});
