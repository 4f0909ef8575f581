import { execFileSync, spawn } from 'node:child_process';

export const isWindows = process.platform === 'win32';

/** Runs a program until it ends, and shows its output. Throws if the program fails. */
export function run(command, args, options = {}) {
  // On Windows, npm and npx are scripts that only a shell can run.
  return execFileSync(command, args, { stdio: 'inherit', shell: isWindows, ...options });
}

/** Like `run`, but asynchronous, so that several programs can run at the same time. */
export function runBeside(command, args, options = {}) {
  const program = spawn(command, args, { stdio: 'inherit', shell: isWindows, ...options });
  return new Promise((finish, fail) => {
    program.on('error', fail);
    program.on('exit', (code) =>
      code === 0 ? finish() : fail(new Error(`${command} ${args.join(' ')} ended with ${code}.`)),
    );
  });
}
