import type {AddressInfo} from 'node:net';
import {serve} from '@hono/node-server';
import {serveStatic} from '@hono/node-server/serve-static';
import {Hono} from 'hono';
import {createSandbox, type Sandbox} from '../sandbox/sandbox';
import {openPhone, startBrowser, type Role} from './browser';

const HOST = 'localhost';

/**
 * A built app, stand-in servers of its own, and a browser for which there's nothing else in the world: whatever port
 * the app was built for, the browser is led here. So any number can run at once.
 */
export async function startSite(folder: string) {
  const site = {sandbox: createSandbox()};

  const files = new Hono();
  files.use(serveStatic({root: folder}));
  files.get('*', serveStatic({path: `${folder}/index.html`}));

  const server = serve({
    port: 0,
    async fetch(request, env) {
      if (new URL(request.url).host === HOST) return files.fetch(request, env);
      const response = await site.sandbox.fetch(request);
      // A browser may not read this, so it's no answer to it. A connection that breaks off would make it ask again by itself.
      return response.type === 'error' ? new Response(null, {status: 502}) : response;
    },
  });
  await new Promise(listening => server.once('listening', listening));
  const browser = await startBrowser(
    `--host-resolver-rules=MAP ${HOST} 127.0.0.1:${(server.address() as AddressInfo).port}, MAP * ~NOTFOUND`,
  );

  return {
    address: `http://${HOST}`,
    /** Opens the app on a new phone, with servers that know nothing of the phones before. */
    async open(as: Role, address: string | null = '/') {
      site.sandbox = createSandbox();
      const page = await openPhone(browser, `http://${HOST}`, site.sandbox.state.members, as, address);
      return {page, sandbox: site.sandbox as Sandbox};
    },
    async close() {
      await browser.close();
      server.close();
    },
  };
}
