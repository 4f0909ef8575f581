/**
 * Vite plugin: marks the named files, so that browsers which know the mark compile all of their functions
 * while other files still load. For files most of which run before the first screen is visible.
 *
 * @returns {import('vite').Plugin}
 */
export function compileAhead(names) {
  return {
    name: 'worvio:compile-ahead',
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        for (const file of Object.values(bundle)) {
          if (names.includes(file.name)) file.code = `//# allFunctionsCalledOnLoad\n${file.code}`;
        }
      },
    },
  };
}
