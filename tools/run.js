import { execFileSync } from 'node:child_process';

export const isWindows = process.platform === 'win32';

/** Runs a program to its end, with its output here. Throws when it fails. */
export function run(command, args, options = {}) {
  // On Windows, npm and its like are scripts of the shell.
  return execFileSync(command, args, { stdio: 'inherit', shell: isWindows, ...options });
}
