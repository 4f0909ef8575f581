import { installPackages } from './install.js';
import { runBeside } from './run.js';

const env = { ...process.env, NODE_ENV: 'production' };
const buildProduct = (product) =>
  runBeside('npx', ['vite', 'build', '--mode', product, '--logLevel', 'warn'], { env });

/** The phone app's pages, the client for the service's site, and the sandbox's own pages. */
export const build = () =>
  Promise.all([buildProduct('phone'), buildClient(), buildProduct('sandbox')]);

async function buildClient() {
  // Vite empties the output folder, so the modules that are built separately are added afterwards.
  await buildProduct('online');
  // Imported only now, since the packages may not have been installed before.
  const { buildModules } = await import('./buildModules.js');
  await buildModules();
}

if (process.argv[1] === import.meta.filename) {
  installPackages();
  await build();
}
