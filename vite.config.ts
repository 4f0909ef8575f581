import { resolve } from 'node:path';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { compileAhead } from './tools/compileAhead.js';
import { glyphs } from './tools/glyphs.js';
import { importWhole } from './tools/importWhole.js';
import { localeTexts } from './tools/localeTexts.js';
import { pageParts } from './tools/pageParts.js';
import { runEarly } from './tools/runEarly.js';
import { shareFiles } from './tools/shareFiles.js';
import { splitSelectors } from './tools/splitSelectors.js';

const page = (path: string) => resolve(import.meta.dirname, path);

interface Product {
  root?: string;
  base: string;
  pages: Record<string, string>;
  /**
   * Files in which modules come together with all that they import, by name. Of two that want the same
   * module, the first gets it. In the last one may come what several parts share.
   */
  files: Record<string, RegExp | { minShareCount: number }>;
  /** The files of all other modules that are shared. */
  sharedFiles?: ReturnType<typeof shareFiles>;
}

/** Forms with the plain kinds of fields, and reports. Others load them, but right away. */
const RENDERED_AT_ONCE = /kinds\/plain\/renderers\.|report\/Report\./;

/** A page that is added to the site needs nothing here. */
const siteFiles = shareFiles({
  entry: page('sandbox/site/site.ts'),
  home: page('sandbox/site/views/home.tsx'),
  // The table of a report comes with its page, but phones have another one.
  pages: /\/sandbox\/site\/views\/|reportTable\/(ScrollableGrid|Overflow)DataTable\./,
  // Asks for the rows of a report.
  early: /reportsFramework\/owner\/runAhead\./,
  // The longest form, and reports with their tables.
  mainPages:
    /\/site\/views\/(profile|libraryReport)\.|reportTable\/(ScrollableGrid|Overflow)DataTable\./,
  renderedAtOnce: RENDERED_AT_ONCE,
});

/** Pages that choose their language do it before any other module runs. */
const LANGUAGE_CHOICE = /preload-helper|loaders\/importWhole\.|stores\/pageLocale\./;

/** What is built, and for whom: `vite build --mode phone`. */
const products: Record<string, Product> = {
  /** The phone app's own pages, opened from its files. */
  phone: {
    root: 'ui/start',
    base: './',
    pages: { phone: page('ui/start/phone.html') },
    files: {
      load: LANGUAGE_CHOICE,
      start: /ui\/start\/phoneApp\./,
      // The first screen of a new phone; the clock needs most of it, too.
      regions: /region\/RegionsPage\.|container\/guardPage\./,
      shared: { minShareCount: 3 },
    },
  },
  /** The client on the service's site, with the pages that the sandbox's site brings. */
  online: {
    base: '/ta/client/',
    pages: {
      site: page('sandbox/site/site.html'),
      host: page('sandbox/site/host/host.html'),
    },
    files: {
      // Runs while the others are on their way; what it shares with them stands apart.
      early: /preload-helper|loaders\/importWhole\.|ui\/start\/prefetchStart\./,
      prefetch: /sandbox\/site\/prefetch\./,
    },
    sharedFiles: siteFiles,
  },
  /** The sandbox's own pages. */
  sandbox: {
    base: '/sandbox/pages/',
    pages: {
      frame: page('sandbox/phone/frame.html'),
      gallery: page('sandbox/gallery/gallery.html'),
    },
    files: {
      load: LANGUAGE_CHOICE,
      // All that the frame takes of the client.
      base: /components\/styles\/|user\/UserConfig\./,
      start: /gallery\/startGallery\./,
    },
  },
};

/** A few files that are needed together, not one for each combination of pages. */
const splitCode = ({ files, sharedFiles }: Product) => ({
  groups: [
    // Stays in the browser's cache over many versions of the client.
    { name: 'react', test: /node_modules\/(react|react-dom|scheduler)\// },
    ...Object.entries(files).map(([name, modules]) =>
      modules instanceof RegExp ? { name, test: modules } : { name, ...modules },
    ),
    ...(sharedFiles
      ? [{ name: sharedFiles.findFile, debugName: 'shared', includeDependenciesRecursively: false }]
      : []),
    // Large libraries come in pieces, side by side.
    { name: 'drawing', test: /node_modules\/zrender\// },
    { name: 'editor', test: /node_modules\/hugerte\/hugerte\.|textEditor\/editing\/editorBase\./ },
    { name: 'editorTheme', test: /node_modules\/hugerte\/themes\// },
    { name: 'editorPlugins', test: /node_modules\/hugerte\/(plugins|models|icons)\// },
    // What its many kinds of diagrams share; the first one brings it.
    { name: 'diagrams', test: /node_modules\/@mermaid-js\//, minShareCount: 3 },
  ],
});

export default defineConfig(({ mode }) => {
  const product = products[mode];
  return {
    plugins: [
      react(),
      glyphs(),
      importWhole(product?.sharedFiles && RENDERED_AT_ONCE),
      localeTexts({ isChosenByPage: mode !== 'online' }),
      pageParts(),
      runEarly('prefetch'),
      compileAhead(['react', 'start', 'page']),
      splitSelectors(),
      product?.sharedFiles?.plugin,
    ],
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
        output: { codeSplitting: splitCode(product) },
      },
    },
  };
});
