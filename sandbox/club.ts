import {done, status, type Answers} from './answers';
import {stored} from './files';
import {nextId} from './records';

type ClubEvent = Record<'title' | 'description' | 'image' | 'start_time' | 'end_time', string> & {id: number};

const daysOn = (days: number) => new Date(Date.now() + days * 24 * 3_600_000).toISOString();

export const seedClub = () => ({
  clubEvents: Array.from({length: 5}, (_, place): ClubEvent => ({
    id: place + 1,
    title: `Business Meet-up ${place + 1}`,
    description: 'An evening for members of the club, with talks and dinner.',
    image: `event${place + 1}.jpg`,
    start_time: daysOn(place * 7 - 3),
    end_time: daysOn(place * 7 - 2),
  })),
});

/** The business club. */
export const club: Answers = {
  'GET /club/uploads/:name': ({state, params: {name}}) => stored(state, `club/${name}`),
  'GET /club/all-event': ({state}) => done({data: state.clubEvents}),
  'POST /club/add-event'({state, body, form}) {
    const {title, description, start_time, end_time} = body;
    const {image} = form;
    if (!(image instanceof File)) return status(400);
    state.files[`club/${image.name}`] = image;
    state.clubEvents.push({id: nextId(state.clubEvents), title, description, start_time, end_time, image: image.name});
    return new Response('');
  },
  'POST /club/update-event'({state, body, form}) {
    const {eid, title, description, start_time, end_time, oldImage, no_change_image} = body;
    const event = state.clubEvents.find(({id}) => id === Number(eid));
    const {image2} = form;
    if (!event || (image2 instanceof File) === !!no_change_image) return status(400);
    if (image2 instanceof File) {
      delete state.files[`club/${oldImage}`];
      state.files[`club/${image2.name}`] = image2;
    }
    Object.assign(event, {title, description, start_time, end_time, image: image2 instanceof File ? image2.name : no_change_image});
    return new Response('');
  },
};
