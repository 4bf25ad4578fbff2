import {formOf, type Part} from '../core/device/photos';
import {clubBaseUrl, listIn, restOf} from '../core/servers/servers';
import {settings} from '../settings';

const server = restOf(clubBaseUrl);

/** Where a picture of the club can be seen. */
export const clubPicture = (name: string) => settings.clubPictures + name;

/** The days are moments within them. */
export type ClubEvent = Record<'image' | 'title' | 'description' | 'start_time' | 'end_time', string> & {id: number};

export const askEvents = async () => listIn<ClubEvent>(await server.get('/all-event'));
export const addEvent = async (parts: Part[]) => server.post('/add-event', await formOf(parts));
export const updateEvent = async (parts: Part[]) => server.post('/update-event', await formOf(parts));
