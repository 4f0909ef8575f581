import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { createRequire } from 'node:module';
import { delimiter, join } from 'node:path';
import { isWindows, run } from './run.js';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The Chromium that runs the tests: the one in `CHROMIUM`, one on the PATH, or Playwright's own. */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of NAMES) if (isProgram(join(folder, name))) return join(folder, name);
  }
  const own = createRequire(import.meta.url)('playwright').chromium.executablePath();
  return isProgram(own) ? own : undefined;
}

/** Installs a Chromium for the tests if there is none, in a way that this machine allows. */
export function installBrowser() {
  if (findBrowser()) return;
  console.log('Installing Chromium for the tests.');
  const isAptAllowed = process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0;
  if (isAptAllowed) {
    const options = { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } };
    spawnSync('apt-get', ['update'], options);
    spawnSync('apt-get', ['install', '-y', 'chromium'], options);
  }
  if (!findBrowser()) {
    const withLibraries = isAptAllowed ? ['--with-deps'] : [];
    try {
      run('npx', ['playwright', 'install', ...withLibraries, 'chromium']);
    } catch {
      // The command itself has printed why the installation failed.
    }
  }
  if (!findBrowser()) {
    console.error('No Chromium runs here: install it, or set CHROMIUM to the path of one.');
    process.exit(1);
  }
}

/** Whether the browser runs. Some systems have a program that only says how to install the browser. */
function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
  } catch {
    return false;
  }
  return isWindows || spawnSync(path, ['--version']).status === 0;
}
