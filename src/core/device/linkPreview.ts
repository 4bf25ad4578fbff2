import {settings} from '../../settings';
import {pageAddress} from './pageAddress';

/** What a page says of itself. */
export type LinkPreview = {title?: string; description?: string; picture?: string};

const PATIENCE = 5000;
/** What a page says of itself stands at its beginning; one without an end would hold up the phone. */
const MOST = 1_000_000;
/** Strangers wrote the link and the page: nothing but the public web is asked, no address in the reader's own network. */
const onTheWeb = /^https?:\/\/([a-z\d-]+\.)+(?!(local|lan|home|internal)\b)[a-z]{2,}(:\d+)?([/?#]|$)/i;

const signs: Record<string, string> = {amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' '};
const decoded = (text: string) =>
  text.replace(/&(?:#(\d{1,6})|#x([\da-f]{1,5})|(\w{1,6}));/gi, (whole, decimal, hex, name) =>
    name ? (signs[name.toLowerCase()] ?? whole) : String.fromCodePoint(decimal ? Number(decimal) : parseInt(hex, 16)),
  );

function attributesOf(tag: string) {
  const found = [...tag.matchAll(/(?<![\w:-])([\w:-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s>"']+))/g)];
  return Object.fromEntries(
    found.map(([, name, ...values]) => [name.toLowerCase(), decoded(values.find(value => value !== undefined) ?? '')]),
  );
}

/**
 * Reads a page's title, its description and a picture: the first that it names, or else its last icon. No pattern may go
 * over a stretch twice, or a page could be written that holds up the app of everybody who sees its link.
 */
export function readPreview(page: string, address: string): LinkPreview {
  const tags = (name: string) => [...page.matchAll(new RegExp(`<${name}\\b[^<>]*>`, 'gi'))].map(([tag]) => attributesOf(tag));
  const metas = tags('meta');
  const meta = (...names: string[]) =>
    names.flatMap(name => metas.filter(({property, name: own}) => (property ?? own) === name).map(({content}) => content)).filter(Boolean);
  const whole = (link?: string) => {
    const href = link && URL.canParse(link, address) ? new URL(link, address).href : '';
    return onTheWeb.test(href) || href.startsWith(`${settings.web}/`) ? href : undefined;
  };
  const picture = meta('og:image', 'og:image:url', 'twitter:image').find(link => /\.(png|jpe?g)/i.test(link));
  const icon = tags('link').findLast(({rel, href}) => /\bicon\b/i.test(rel ?? '') && href)?.href;
  return {
    title: meta('og:title')[0] ?? decoded(/<title[^<>]*>([^<]*)/i.exec(page)?.[1] ?? '').trim(),
    description: meta('og:description', 'description')[0],
    picture: whole(picture ?? icon),
  };
}

/** The preview of the page behind a link, or null when it can't be had soon. */
export async function linkPreview(link: string) {
  if (!onTheWeb.test(link)) return null;
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), PATIENCE);
  try {
    const response = await fetch(pageAddress(link), {signal: patience.signal, headers: {Accept: 'text/html'}, credentials: 'omit'});
    if (!response.ok || !response.headers.get('content-type')?.includes('html')) return null;
    const preview = readPreview((await response.text()).slice(0, MOST), link);
    return preview.title || preview.description || preview.picture ? preview : null;
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}
