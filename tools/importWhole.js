import { resolve } from 'node:path';
import { follow } from './shareFiles.js';

const LOADER = resolve(import.meta.dirname, '../ui/platform/runtime/loaders/importWhole.ts');

/**
 * Replaces Vite's functions for loading code on demand, which don't wait for all files of an import. Builds
 * call the second one if only some exports of a module are used.
 */
const HELPER = `
  import { importWhole } from ${JSON.stringify(LOADER)};
  export const __vitePreload = importWhole;
  export const __vitePreloadThunk = async (...part) => (await importWhole(...part))?.();
`;

/**
 * Vite plugin: each `import()` of the built client waits until all of its files have loaded, so that a
 * failed import can be repeated in every browser.
 *
 * @param {RegExp} [renderedAtOnce] Parts that others import on demand, but right away. Their files load
 * together with the importing part.
 * @returns {import('vite').Plugin}
 */
export function importWhole(renderedAtOnce) {
  /** Further files that load together with a part of the client, by the part's first file. */
  let companions = new Map();
  /** The sizes of the scripts, by file name. */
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
            // For a part that imports no other files, Vite passes an empty list.
            const all = new Set([file, ...files, ...(companions.get(file) ?? [])]);
            // Browsers load a few files at a time, so the largest ones, which take longest, come first.
            return [...all].sort((a, b) => (sizes.get(b) ?? 0) - (sizes.get(a) ?? 0));
          },
        },
      },
    }),
    load: {
      // Replaces Vite's own helper, which starts the import before all files have loaded.
      filter: { id: /^\0vite\/preload-helper\.js$/ },
      handler: () => HELPER,
    },
    generateBundle: {
      order: 'pre',
      handler(_options, bundle) {
        sizes = new Map(
          Object.values(bundle).map(({ fileName, code }) => [fileName, code?.length]),
        );
        if (renderedAtOnce)
          companions = listCompanions(bundle, (id) => this.getModuleInfo(id), renderedAtOnce);
      },
    },
  };
}

/** For each part of the client that loads on demand, the files of other parts that it loads right away. */
function listCompanions(bundle, getModule, renderedAtOnce) {
  const parts = Object.values(bundle).filter(({ isDynamicEntry }) => isDynamicEntry);
  const byModule = new Map(parts.map((part) => [part.facadeModuleId, part]));
  const listNeeds = (id) => {
    const { importedIds = [], dynamicallyImportedIds = [] } = getModule(id) ?? {};
    return [...importedIds, ...dynamicallyImportedIds.filter((part) => renderedAtOnce.test(part))];
  };
  const listFiles = ({ fileName }) => {
    const chunks = [...follow([fileName], (name) => bundle[name]?.imports ?? [])];
    return chunks.flatMap((name) => [name, ...(bundle[name]?.viteMetadata?.importedCss ?? [])]);
  };
  return new Map(
    parts.map((part) => {
      const needed = [...follow([part.facadeModuleId], listNeeds)]
        .filter((id) => renderedAtOnce.test(id))
        .flatMap((id) => byModule.get(id) ?? []);
      return [part.fileName, needed.flatMap(listFiles)];
    }),
  );
}
