import { execFileSync, spawn } from 'node:child_process';

export const isWindows = process.platform === 'win32';

/** Runs a program to its end, with its output here. Throws when it fails. */
export function run(command, args, options = {}) {
  // On Windows, npm and its like are scripts of the shell.
  return execFileSync(command, args, { stdio: 'inherit', shell: isWindows, ...options });
}

/** The same beside others. */
export function runBeside(command, args, options = {}) {
  const program = spawn(command, args, { stdio: 'inherit', shell: isWindows, ...options });
  return new Promise((finish, fail) => {
    program.on('error', fail);
    program.on('exit', (code) =>
      code === 0 ? finish() : fail(new Error(`${command} ${args.join(' ')} ended with ${code}.`)),
    );
  });
}
