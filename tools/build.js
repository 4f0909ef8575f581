import { installPackages } from './install.js';
import { run } from './run.js';

/** The phone app's pages, the client for the service's site, and the sandbox's own pages. */
const PRODUCTS = ['phone', 'online', 'sandbox'];

export async function build() {
  const env = { ...process.env, NODE_ENV: 'production' };
  for (const product of PRODUCTS) {
    run('npx', ['vite', 'build', '--mode', product, '--logLevel', 'warn'], { env });
  }
  // Only now, since the packages may have been missing before.
  const { buildModules } = await import('./buildModules.js');
  await buildModules();
}

if (process.argv[1] === import.meta.filename) {
  installPackages();
  await build();
}
