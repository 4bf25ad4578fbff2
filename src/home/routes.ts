import {route} from '../core/routes';

type Home = {onTapHeader?: boolean} | undefined;

export const homeRoutes = {
  Home: route<Home>({screen: () => require('./HomeScreen').HomeScreen, header: 'shared'}),
  affiliate: route<Home>({screen: () => require('./BusinessHome').BusinessHome, header: 'shared'}),
};
