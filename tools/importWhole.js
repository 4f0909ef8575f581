import { resolve } from 'node:path';
import { follow } from './shareFiles.js';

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
 * @param {RegExp} [drawnAtOnce] The parts that others load on demand, but right away: their files come along.
 * @returns {import('vite').Plugin}
 */
export function importWhole(drawnAtOnce) {
  /** What comes along, by the first file of a part. */
  let companions = new Map();
  /** Of the scripts. */
  let sizes = new Map();
  return {
    name: 'worvio:import-whole',
    apply: 'build',
    enforce: 'pre',
    config: () => ({
      build: {
        modulePreload: {
          polyfill: false,
          resolveDependencies: (file, files, { hostType }) => {
            if (hostType !== 'js') return files;
            // A part that shares nothing comes without a list.
            const all = new Set([file, ...files, ...(companions.get(file) ?? [])]);
            // Browsers load a few at a time, and the largest take longest.
            return [...all].sort((a, b) => (sizes.get(b) ?? 0) - (sizes.get(a) ?? 0));
          },
        },
      },
    }),
    load: {
      // Vite's own one starts the import at once.
      filter: { id: /^\0vite\/preload-helper\.js$/ },
      handler: () => HELPER,
    },
    generateBundle: {
      order: 'pre',
      handler(_options, bundle) {
        sizes = new Map(
          Object.values(bundle).map(({ fileName, code }) => [fileName, code?.length]),
        );
        if (drawnAtOnce)
          companions = listCompanions(bundle, (id) => this.getModuleInfo(id), drawnAtOnce);
      },
    },
  };
}

/** The files of what each part loads right away. */
function listCompanions(bundle, getModule, drawnAtOnce) {
  const parts = Object.values(bundle).filter(({ isDynamicEntry }) => isDynamicEntry);
  const byModule = new Map(parts.map((part) => [part.facadeModuleId, part]));
  const listNeeds = (id) => {
    const { importedIds = [], dynamicallyImportedIds = [] } = getModule(id) ?? {};
    return [...importedIds, ...dynamicallyImportedIds.filter((part) => drawnAtOnce.test(part))];
  };
  const listFiles = ({ fileName }) => {
    const chunks = [...follow([fileName], (name) => bundle[name]?.imports ?? [])];
    return chunks.flatMap((name) => [name, ...(bundle[name]?.viteMetadata?.importedCss ?? [])]);
  };
  return new Map(
    parts.map((part) => {
      const needed = [...follow([part.facadeModuleId], listNeeds)]
        .filter((id) => drawnAtOnce.test(id))
        .flatMap((id) => byModule.get(id) ?? []);
      return [part.fileName, needed.flatMap(listFiles)];
    }),
  );
}
