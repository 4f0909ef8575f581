/**
 * Vite plugin: of the files that a page's script imports, runs the named one as soon as it has loaded,
 * without waiting for the others.
 *
 * @returns {import('vite').Plugin}
 */
export function runEarly(name) {
  let base = '';
  return {
    name: 'worvio:run-early',
    configResolved(config) {
      base = config.base;
    },
    transformIndexHtml: {
      order: 'post',
      handler(_html, { bundle, chunk }) {
        const file = chunk?.imports.find((path) => bundle[path].name === name);
        if (!file) return [];
        const attrs = { type: 'module', async: true, crossorigin: true, src: base + file };
        return [{ tag: 'script', attrs, injectTo: 'head-prepend' }];
      },
    },
  };
}
