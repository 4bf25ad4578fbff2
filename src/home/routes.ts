import {route} from '../core/routes/routes';

type Home = {onTapHeader?: boolean} | undefined;
type Linked = {link: string};

export const homeRoutes = {
  Home: route<Home>({screen: () => require('./HomeScreen').HomeScreen}),
  affiliate: route<Home>({screen: () => require('./BusinessHome').BusinessHome}),
  OnlineNewsPaper: route({screen: () => require('./OnlineNewsPaperScreen').OnlineNewsPaperScreen}),
  TVScreen: route({screen: () => require('./TVScreen').TVScreen}),
  MyTVView: route<Linked>({screen: () => require('./MyTVView').MyTVView, header: 'none', needs: ['link']}),
  SocialScreen: route({screen: () => require('./SocialScreen').SocialScreen}),
  FaqScreen: route({screen: () => require('./FaqScreen').FaqScreen}),
};

/** In both drawers. */
export const webRoutes = {
  MyKivoView: route<Linked>({screen: () => require('./WebScreen').WebScreen, header: 'none', needs: ['link']}),
};
