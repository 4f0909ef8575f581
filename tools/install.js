import { existsSync, statSync } from 'node:fs';
import { run } from './run.js';

/** Installs the packages when they are missing or older than the lock file. */
export function installPackages() {
  const marker = 'node_modules/.package-lock.json';
  if (existsSync(marker) && statSync(marker).mtimeMs >= statSync('package-lock.json').mtimeMs) {
    return;
  }
  // The tools are dev dependencies, which are needed even if the environment asks for production.
  run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund']);
}
