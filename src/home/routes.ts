/*
 * Maps the names of the home's pages to screens that are required when first asked for. Pages that
 * show an address or a video need a link, and two of them also filter pushed parameters: a
 * function there returns the parameters to use, or null when the link doesn't fit.
 */
import {route} from '../core/routes/routes';
import {ownPage} from './ownPage';

type Home = {onTapHeader?: boolean} | undefined;
type Linked = {link: string};

export const homeRoutes = {
  Home: route<Home>({screen: () => require('./HomeScreen').HomeScreen}),
  affiliate: route<Home>({screen: () => require('./BusinessHome').BusinessHome}),
  OnlineNewsPaper: route({screen: () => require('./OnlineNewsPaperScreen').OnlineNewsPaperScreen}),
  MyWebView: route<Linked>({screen: () => require('./WebScreen').WebScreen, needs: ['link']}),
  TVScreen: route({screen: () => require('./TVScreen').TVScreen}),
  MyTVView: route<Linked>({
    screen: () => require('./MyTVView').MyTVView,
    header: 'none',
    needs: ['link'],
    // A video's id plays at the service that the settings name.
    pushed: ({link}) => (/^[\w-]+$/.test(String(link ?? '')) ? {link} : null),
  }),
  SocialScreen: route({screen: () => require('./SocialScreen').SocialScreen}),
  FaqScreen: route({screen: () => require('./FaqScreen').FaqScreen}),
};

/** In both drawers. */
export const webRoutes = {
  MyKivoView: route<Linked>({
    screen: () => require('./WebScreen').WebScreen,
    header: 'none',
    needs: ['link'],
    // Scheme, host and port must all equal those of one of the platform's sites; otherwise the
    // result is null.
    pushed: ({link}) => ownPage(link),
  }),
};
