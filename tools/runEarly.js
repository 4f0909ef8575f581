/**
 * Vite plug-in: of the files that a page's script imports, the named one runs as soon as it is there,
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
