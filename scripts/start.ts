// Starts the stand-in servers and the app in the browser, and ends both with Ctrl+C.
import {spawn} from 'node:child_process';
import {createServer} from 'node:net';
import {OTP} from '../sandbox/appStart';
import {accounts, secrets} from '../sandbox/demoMembers';
import {referId} from '../src/core/member/referId';

/** The first port from the given one on that nobody listens at. */
const freePort = (port: number): Promise<number> =>
  new Promise(found => {
    const probe = createServer();
    probe.once('error', () => found(freePort(port + 1)));
    probe.listen(port, () => probe.close(() => found(port)));
  });

const guide = (address: string) => `
Kivo runs at ${address}

Try it as a guest, or sign in:
${Object.entries(accounts)
  .map(([role, {number}]) => `  ${role.padEnd(10)} ${number}`)
  .join('\n')}
  password ${secrets.password}, PIN ${secrets.pin}, every one-time password ${OTP}

Or join with another mobile number, and ${referId(accounts.associate)} as বিজনেস এফিলিয়েট আইডি.

Ctrl+C ends it.
`;

const program = (env: NodeJS.ProcessEnv, ...args: string[]) =>
  spawn(process.execPath, args, {env, stdio: ['ignore', 'inherit', 'inherit']});

async function start() {
  const [servers, port] = [await freePort(4100), await freePort(8081)];
  const env = {...process.env, EXPO_PUBLIC_SANDBOX: `http://localhost:${servers}`};
  const running = [
    program(env, 'node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'sandbox/server.ts'),
    program(env, 'node_modules/expo/bin/cli', 'start', '--offline', '--port', String(port)),
  ];
  // Neither is of use without the other.
  process.once('exit', () => running.forEach(child => child.kill()));
  process.once('SIGINT', () => process.exit()).once('SIGTERM', () => process.exit());
  for (const child of running) child.once('exit', () => process.exit());

  const address = `http://localhost:${port}`;
  console.log('Building the app…');
  await build(address);
  console.log(guide(address));
}

/** Has the first page built, so that it's there when somebody opens it. */
async function build(address: string): Promise<void> {
  try {
    const [, script] = (await (await fetch(address)).text()).match(/<script src="([^"]+)"/)!;
    await (await fetch(address + script.replaceAll('&amp;', '&'))).text();
  } catch {
    await new Promise(resolve => setTimeout(resolve, 500));
    return build(address);
  }
}

void start();
