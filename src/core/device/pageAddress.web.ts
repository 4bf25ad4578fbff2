import {settings} from '../../settings';

/** A browser may not read other sites' pages; the stand-in servers have one for all of them. */
export const pageAddress = (link: string) => `${settings.web}/preview?page=${encodeURIComponent(link)}`;
