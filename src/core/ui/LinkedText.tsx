import {Text, type TextProps} from 'react-native';
import {dial, openLink, writeMail} from '../device/links';
import {pagesOf} from './texts';
import {colors} from './tokens';

/** What can be tapped in a text that somebody wrote, and what a tap does. */
const kinds: [RegExp, (found: string) => unknown][] = [
  [/^https?:/i, openLink],
  [/^www\./i, found => openLink(`https://${found}`)],
  [/@/, found => writeMail(found, '', '')],
  [/^/, dial],
];
// Strangers write these texts: no pattern may try again from each of its letters, or a long one would hold up the phone.
const tappable =
  /(https?:\/\/[^\s<>"]+[^\s<>".,;:!?)।]|www\.[^\s<>"]+[^\s<>".,;:!?)।]|(?<![\w.+-])[\w.+-]+@[\w-]+(?:\.[\w-]+)+|(?<![\d+])(?:\+?88)?0\d{2}[\d -]{6,9}\d)/i;

/** Only so many can be tapped: thousands of them would hold it up, too. */
const MOST = 50;
function partsOf(text: string, most: number) {
  const parts = text.split(tappable);
  return [...parts.splice(0, 2 * most), parts.join('')];
}

/** A text whose web addresses, mail addresses and phone numbers can be tapped. */
export const LinkedText = ({children, ...props}: TextProps & {children: string}) =>
  pagesOf(children).map((page, at, {length}) => (
    <Text key={at} {...props}>
      {partsOf(page, Math.ceil(MOST / length)).map((part, place) =>
        place % 2 ? (
          <Text key={place} role="link" style={{color: colors.accent}} onPress={() => kinds.find(([kind]) => kind.test(part))![1](part)}>
            {part}
          </Text>
        ) : (
          part
        ),
      )}
    </Text>
  ));
