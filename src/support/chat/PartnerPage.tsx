import type {ReactNode} from 'react';
import {findChatUser, userIdOf} from '../../core/messages/chat';
import {useLoad} from '../../core/servers/queries';
import {Page} from '../../core/ui/Page';
import {pictureAt} from './messages';

/** A conversation's page, headed by a member as the chat knows them; `name` stands there until that is known. */
export function PartnerPage({email, name, children}: {email: string; name?: string; children: ReactNode}) {
  const id = userIdOf({email});
  const {data: partner} = useLoad(['chatPartner', String(id)], () => findChatUser(id));
  const uri = pictureAt('profile', partner?.photoURL);
  return (
    <Page
      still
      title={partner?.displayName || name || 'লাইভ চ্যাট'}
      notes={[partner?.bussinesName]}
      picture={uri ? {uri} : require('../../../assets/icon.png')}>
      {children}
    </Page>
  );
}
