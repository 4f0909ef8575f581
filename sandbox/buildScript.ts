import { join } from 'node:path';
import { build } from 'vite';

/** Builds a classic script, for code that a page can't load as a module. */
export async function buildScript(entry: string) {
  const result = await build({
    configFile: false,
    logLevel: 'warn',
    build: {
      write: false,
      target: 'es2022',
      lib: { entry: join(import.meta.dirname, entry), formats: ['iife'], name: 'script' },
    },
  });
  const [bundle] = [result].flat();
  if (!bundle || !('output' in bundle)) throw new Error(`${entry} could not be built.`);
  return bundle.output[0].code;
}
