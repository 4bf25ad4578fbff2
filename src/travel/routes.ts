import {toCome} from '../core/routes/routes';

/** Requests for air tickets, Hajj and Umrah, and the travel agents who answer them. */
export const travelRoutes = {
  ...toCome(['AirTicketScreen', 'BlogPostScreen', 'TipsScreen', 'AirHistory', 'OmrahHistory', 'HajjHistory']),
  ...toCome(['AirticketAgentScreen'], {also: ['business']}),
};
