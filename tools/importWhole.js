import { resolve } from 'node:path';

const LOADER = resolve(import.meta.dirname, '../ui/platform/runtime/loaders/importWhole.ts');

/** The second one is for imports of which only some exports are used, and calls what picks them. */
const HELPER = `
  import { importWhole } from ${JSON.stringify(LOADER)};
  export const __vitePreload = importWhole;
  export const __vitePreloadThunk = async (...part) => (await importWhole(...part))?.();
`;

/**
 * Vite plug-in: each `import()` of the built client waits until all its files are there, so that one that
 * failed can be tried again in every browser.
 *
 * @returns {import('vite').Plugin}
 */
export function importWhole() {
  return {
    name: 'worvio:import-whole',
    apply: 'build',
    enforce: 'pre',
    config: () => ({
      build: {
        modulePreload: {
          polyfill: false,
          // A part that shares nothing comes without a list.
          resolveDependencies: (file, files, { hostType }) =>
            hostType === 'js' && !files.length ? [file] : files,
        },
      },
    }),
    load: {
      // Vite's own one starts the import at once.
      filter: { id: /^\0vite\/preload-helper\.js$/ },
      handler: () => HELPER,
    },
  };
}
