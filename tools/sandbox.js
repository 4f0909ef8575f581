import { fork } from 'node:child_process';
import { once } from 'node:events';

/**
 * Starts a separate sandbox on a free port, using the latest build. The sandbox ends together with the
 * program that has started it.
 */
export async function startSandbox() {
  const server = fork('sandbox/server.ts', {
    execArgv: ['--import', 'tsx'],
    env: { ...process.env, PORT: '0', NODE_ENV: 'production' },
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  const [address] = await Promise.race([
    once(server, 'message'),
    once(server, 'exit').then(() => Promise.reject(new Error('The sandbox did not start.'))),
  ]);
  return { address, stop: () => server.kill() };
}
