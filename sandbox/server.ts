import {serve} from '@hono/node-server';
import {settings} from '../src/settings';
import {createSandbox} from './sandbox';

const sandbox = createSandbox();

serve({
  port: Number(new URL(settings.mainApi).port),
  async fetch(request) {
    const {pathname, searchParams} = new URL(request.url);
    // /trouble?fault=lost answer&when=fundTransfer&times=1, /calm
    if (pathname === '/trouble') {
      const late = Number(searchParams.get('late'));
      sandbox.trouble(
        late ? {late} : (searchParams.get('fault') as 'no answer'),
        searchParams.get('when') ?? '',
        Number(searchParams.get('times') ?? Infinity),
      );
      return new Response('Trouble ahead');
    }
    if (pathname === '/calm') {
      sandbox.calm();
      return new Response('All is well again');
    }
    const response = await sandbox.fetch(request);
    // A browser may not read this, so it's no answer to it. A connection that breaks off would make it ask again by itself.
    return response.type === 'error' ? new Response(null, {status: 502}) : response;
  },
});
