import {settings} from '../settings';

/** A page of the platform's own sites; no other may stand within the app on a stranger's word. */
export function ownPage(link: unknown) {
  const sites = [settings.web, `https://${settings.contact.website}`].filter(site => URL.canParse(site)).map(site => new URL(site).origin);
  const page = typeof link === 'string' && URL.canParse(link) ? new URL(link) : null;
  return page && sites.includes(page.origin) ? {link: page.href} : null;
}
