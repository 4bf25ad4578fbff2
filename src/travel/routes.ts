import {route} from '../core/routes/routes';
import type {Told} from './requests';

type Text = {data: Told | null};
/** A notification names a text of the server's; its own words are shown to nobody. */
const pushed = ({data}: Record<string, any>) => (data?.title ? {data: {title: data.title, text: data.text}} : null);

/** Requests for air tickets, Hajj and Umrah, and the travel agents who answer them. */
export const travelRoutes = {
  AirTicketScreen: route({screen: () => require('./AirTicketScreen').AirTicketScreen}),
  BlogPostScreen: route<Text>({screen: () => require('./texts').BlogPostScreen, needs: ['data'], pushed}),
  TipsScreen: route<Text>({screen: () => require('./texts').TipsScreen, needs: ['data'], pushed}),
  AirHistory: route({screen: () => require('./histories').AirHistory, who: 'member'}),
  OmrahHistory: route({screen: () => require('./histories').OmrahHistory, who: 'member'}),
  HajjHistory: route({screen: () => require('./histories').HajjHistory, who: 'member'}),
  AirticketAgentScreen: route<{tab?: 'airrequest' | 'omrahrequest' | 'hajjrequest'} | undefined>({
    screen: () => require('./AirticketAgentScreen').AirticketAgentScreen,
    who: 'member',
    also: ['business'],
  }),
};
