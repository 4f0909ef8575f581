import { spawn } from 'node:child_process';
import { build } from './build.js';
import { installPackages } from './install.js';

installPackages();
const isDev = process.argv.includes('--dev');
if (!isDev) await build();

// Starts the server directly, since a program in between wouldn't pass on the signal to stop.
const server = spawn(process.execPath, ['--import', 'tsx', 'sandbox/server.ts'], {
  stdio: 'inherit',
  env: { ...process.env, NODE_ENV: isDev ? 'development' : 'production' },
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('exit', (code) => process.exit(code ?? 0));
