import { execFileSync, spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { createRequire } from 'node:module';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The Chromium that runs the tests: a setting, one on the PATH, or Playwright's own. */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of NAMES) if (isProgram(join(folder, name))) return join(folder, name);
  }
  const own = createRequire(import.meta.url)('playwright').chromium.executablePath();
  return isProgram(own) ? own : undefined;
}

/** Finds the test browser, or installs it by the ways that this machine offers. */
export function installBrowser() {
  if (findBrowser()) return;
  console.log('Installing Chromium for the tests.');
  if (process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0) {
    spawnSync('apt-get', ['update'], { stdio: 'ignore' });
    spawnSync('apt-get', ['install', '-y', 'chromium'], { stdio: 'ignore' });
  }
  if (!findBrowser()) {
    spawnSync('npx', ['playwright', 'install', 'chromium'], { stdio: 'inherit' });
  }
  if (!findBrowser()) {
    console.error('No Chromium found: install it, or set CHROMIUM to the path of one.');
    process.exit(1);
  }
}

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

export function run(command, args, options = {}) {
  return execFileSync(command, args, { stdio: 'inherit', ...options });
}
