import { join } from 'node:path';
import { build } from 'vite';

/** The simulated phone as one classic script, which runs before any module of the page. */
export async function buildSimulator() {
  const result = await build({
    configFile: false,
    logLevel: 'warn',
    build: {
      write: false,
      target: 'es2022',
      lib: {
        entry: join(import.meta.dirname, 'phone/simulator/index.ts'),
        formats: ['iife'],
        name: 'simulator',
      },
    },
  });
  const [bundle] = [result].flat();
  if (!bundle || !('output' in bundle)) throw new Error('The simulated phone could not be built.');
  return bundle.output[0].code;
}
