import {queryClient} from '../servers/queries';
import {currentUser} from './session';

export const introKey = (id: number | undefined) => ['introVideos', id];

/** Whether the member still has to watch the intro videos: until then the tabs hold nothing but the home screen, and no route opens in them. */
export const tabsShut = () => queryClient.getQueryData(introKey(currentUser()?.id)) === false;
