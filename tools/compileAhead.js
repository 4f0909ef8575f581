/**
 * Vite plug-in: browsers that know the mark compile the named files whole while the rest is on its way.
 * Made for files of which most runs before the first screen is there.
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
