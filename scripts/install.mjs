// Installs the packages that package-lock.json names, unless they're there. It runs before anything is installed.
import {spawnSync} from 'node:child_process';
import {existsSync, statSync, utimesSync} from 'node:fs';

// npm writes this file last, so a broken-off installation is none.
const installed = 'node_modules/.package-lock.json';
const changed = file => statSync(file).mtimeMs;

const complete = existsSync(installed);
if (!complete || changed('package-lock.json') > changed(installed)) {
  console.log('Installing packages…');
  const {status} = spawnSync('npm', [complete ? 'install' : 'ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status) process.exit(status);
  utimesSync(installed, new Date(), new Date());
}
