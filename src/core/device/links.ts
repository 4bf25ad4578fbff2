import {setStringAsync} from 'expo-clipboard';
import {Linking, Share} from 'react-native';
import {tell} from '../ui/ask';
import {toast} from '../ui/toast';

/** Opens a web page with the phone's own browser or the app that claims it. Other kinds of address open nothing. */
export async function openLink(address: string) {
  if (/^https?:\/\//i.test(address)) await Linking.openURL(address).catch(() => {});
}

/** Hands an address of any kind to the app that takes it. Only for addresses that the app itself names. */
export const openApp = (address: string) => Linking.openURL(address).catch(() => {});

/** The page that an address names for phones without its app. */
function insteadOf(address: string) {
  const [, page] = /;S\.browser_fallback_url=([^;]+)/i.exec(address) ?? [];
  try {
    return page && decodeURIComponent(page);
  } catch {
    return undefined;
  }
}

/**
 * Hands on what a web page leads to outside the web, such as a payment app or the store; the phone's own files stay
 * shut. Without such an app `goOn` gets the page that is named instead. False, since the page itself goes nowhere.
 */
export function openFromPage(address: string, goOn: (page: string) => unknown) {
  // "intent://pay#Intent;scheme=wallet;end" stands for "wallet://pay".
  const target = address.replace(/^intent:(.*)#Intent;.*?\bscheme=([^;]+).*$/i, '$2:$1').trim();
  const missing = () => {
    const page = insteadOf(address);
    if (page) goOn(page);
    else toast.warn('এই লিংকটি খোলার অ্যাপ আপনার ফোনে নেই।');
  };
  if (!/^(file|content|javascript):/i.test(target)) Linking.openURL(target).catch(missing);
  return false;
}

/** The app's own page in the phone's settings; a browser has none. */
export const openSettings = () => Linking.openSettings?.().catch(() => {});

export const dial = (number: string) => Linking.openURL(`tel:${number.replace(/[^\d+]/g, '')}`).catch(() => {});

export const writeMail = (to: string, subject: string, body: string) =>
  Linking.openURL(`mailto:${to}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`).then(
    () => true,
    () => false,
  );

export async function copy(text: string, told = 'Copied...') {
  await setStringAsync(text);
  if (told) await tell({title: told});
}

/** Hands a text to whatever app the person picks. A browser that can't copies it instead. */
export const share = (text: string) =>
  Share.share({message: text}).catch(failure => {
    // They may have changed their mind.
    if (failure?.name !== 'AbortError') return copy(text);
  });
