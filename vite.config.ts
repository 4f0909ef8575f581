import { resolve } from 'node:path';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { glyphs } from './tools/glyphs.js';

const page = (path: string) => resolve(import.meta.dirname, path);

/** What is built, and for whom: `vite build --mode phone`. */
const products: Record<string, { root?: string; base: string; pages: Record<string, string> }> = {
  /** The phone app's own pages, opened from its files. */
  phone: { root: 'ui/start', base: './', pages: { phone: page('ui/start/phone.html') } },
  /** The client on the service's site, with the pages that the sandbox's site brings. */
  online: {
    base: '/ta/client/',
    pages: {
      site: page('sandbox/site/site.html'),
      host: page('sandbox/site/host/host.html'),
    },
  },
  /** The sandbox's own pages. */
  sandbox: {
    base: '/sandbox/pages/',
    pages: {
      frame: page('sandbox/shell/frame.html'),
      gallery: page('sandbox/gallery/gallery.html'),
    },
  },
};

/**
 * What most pages of a site need comes in a few pieces, and not in one for each combination of pages.
 * The sanitizer stays apart, since it is large and seldom wanted at once.
 */
const codeSplitting = {
  groups: [
    { name: 'sanitizer', test: /node_modules\/dompurify/, priority: 2 },
    { name: 'react', test: /node_modules\/(react|react-dom|scheduler)\//, priority: 1 },
    { name: 'shared', test: /ui\/platform/, minShareCount: 5 },
  ],
};

export default defineConfig(({ mode }) => {
  const product = products[mode];
  return {
    plugins: [react(), glyphs()],
    root: product?.root,
    base: product?.base,
    publicDir: false,
    build: product && {
      outDir: page(`dist/${mode}`),
      emptyOutDir: true,
      target: 'es2022',
      manifest: true,
      reportCompressedSize: false,
      rolldownOptions: {
        input: product.pages,
        output: mode === 'online' ? { codeSplitting } : undefined,
      },
    },
  };
});
