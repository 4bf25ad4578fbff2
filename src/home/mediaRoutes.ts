/*
 * Maps the names of media pages to their screens, each of which is required when its function runs
 * and not when this module loads. The video and web pages need a link and have no header; the
 * others share one.
 */
import {route} from '../core/routes';

type Linked = {link: string};

export const mediaRoutes = {
  OnlineNewsPaper: route({screen: () => require('./OnlineNewsPaperScreen').OnlineNewsPaperScreen, header: 'shared'}),
  TVScreen: route({screen: () => require('./TVScreen').TVScreen, header: 'shared'}),
  MyTVView: route<Linked>({screen: () => require('./MyTVView').MyTVView, header: 'none', needs: ['link']}),
  SocialScreen: route({screen: () => require('./SocialScreen').SocialScreen, header: 'shared'}),
  FaqScreen: route({screen: () => require('./FaqScreen').FaqScreen, header: 'shared'}),
};

/** In both drawers. */
export const webRoutes = {
  MyKivoView: route<Linked>({screen: () => require('./WebScreen').WebScreen, header: 'none', needs: ['link']}),
};
