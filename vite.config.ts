import { resolve } from 'node:path';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { glyphs } from './tools/glyphs.js';
import { localeTexts } from './tools/localeTexts.js';
import { pageParts } from './tools/pageParts.js';
import { runEarly } from './tools/runEarly.js';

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
}

/** Modules by their folder and their names. */
const anyOf = (...modules: [folder: string, names: string][]) =>
  new RegExp(modules.map(([folder, names]) => `/${folder}/(${names})\\.`).join('|'));

/** Pages that choose their language do it before any other module runs. */
const LANGUAGE_CHOICE = /preload-helper|stores\/pageLocale\./;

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
      early: /preload-helper|ui\/start\/prefetchStart\./,
      prefetch: /sandbox\/site\/prefetch\./,
      // With what stands around the content of each page, and the small things that most pages draw with.
      start: anyOf(
        ['start', 'online'],
        ['layout', 'drawLayout'],
        ['pageLayout', 'PageLayout'],
        ['views', 'sitePage'],
        ['parts', 'Loaded|Subtitle|useStored'],
        ['links', 'SimpleLink'],
        ['messages', 'InlineAlert'],
        ['display', 'texts'],
        ['numbers', 'numberFormatUtils'],
        ['dates', 'dateFormatUtils|durationUtils'],
        ['popups', 'useScrollerTabIndex'],
        ['navigation', 'blendedAddresses'],
      ),
      // The page that most people start with.
      home: /site\/views\/home\./,
      // What fields have in common, with each other, with dialogs and with what opens.
      inputs: anyOf(
        ['inputs', 'TextInput|ChoiceErrors'],
        ['theming', 'withThemedStyles'],
        ['hooks', 'useRandomId'],
        ['buttons', 'ExpandButton|NoPresetStylesButton|CloseIconButton'],
        ['dates', 'userDates'],
        ['navigators', 'BlendedUrl'],
        ['display', 'HighlightedText'],
        ['stack', 'layers'],
        ['modals', 'texts'],
        ['panel', 'placePopover|usePageClosing|useFocusReturn|PopoverSurface'],
        ['unsavedChanges', 'DirtyScopeContext'],
      ),
      // Comes once the first page can be used, or with the first menu that is opened.
      popups:
        /popups\/(ViewPopupService|PopupPortal)\.|panel\/OpenPopover\.|tooltips\/TooltipPopover\./,
      // Fetched ahead on every page, since it may have to tell that the network has gone.
      dialogs: /modals\/Modal\./,
      // Large, and seldom wanted by who shares something with the letters.
      sanitizer: /dom\/sanitizeHtml\.|display\/HtmlContent\./,
      // Follows it at once, and would bring along all that the other pages share.
      letters: /site\/pages\/letters\/LettersList\./,
      // What many pages share, and the small things for which none should load a form or a chat.
      fields: anyOf(
        ['control', 'FormControl|bindToForm'],
        ['selection', 'SelectUnified|CheckBoxGroup|RadioButton|Toggle2'],
        ['inputs', 'TextAreaUnified'],
        ['layout', 'LayoutColumns|Section'],
        ['messages', 'InlineMessages|EmptyNotice'],
        ['core', 'CoreUtils'],
        ['tooltips', 'ContextInfoWithTooltip'],
        ['links', 'ClassicLink|IconLink|Link'],
        ['display', 'StateIconButton|Accordion'],
        ['boundComponents', 'createBoundComponentsManager|StateObserver'],
        ['reports', 'reportTypes'],
        ['lookups', 'texts'],
        ['services', 'DataService|encodeQuery'],
        ['device', 'ExternalLinkOpener'],
        [
          'hooks',
          'windowResizeHooks|outsideClickHooks|screenNames|useFocusAfterWork|useSameWhileEqual',
        ],
        ['lifecycle', 'index'],
        ['parts', 'LoadingForm'],
        ['data', 'people'],
      ),
      panels: /globalPanel\/(PanelSlot|GlobalPanel)\.|socket\/(PubSubConnection|WebSocketClient)\./,
      // The banner above a page, which comes with the page.
      banner: /messages\/GlobalMessage\./,
      toasts: /messages\/ToastContainer\./,
      // Comes once the first page can be used: what tells of help, without the help itself.
      help: /panels\/startHelp\.|CollapsiblePanelButtonContainer\.|startProductFeedback\./,
      assistantButton: /aiAgentsChat\/AiAgentsChatButton\./,
      // Kinds of fields and tables, each with what it drags along.
      search: /search\/RealTimeSearchInput\.|IllustrativeIcon\./,
      dates: anyOf(
        ['dates', 'DatePickerUnified'],
        ['masked', 'MaskedInput'],
        ['masks', 'typedNumber|fixedPlaces'],
        ['numbers', 'currencyUtils'],
      ),
      numbers: /numbers\/NumInput\.|time\/(TimeInput2|BulkTimeInputUnified)\./,
      tables: /table\/Table\.|pagination\/Pagination\./,
      comboBoxes: /comboBoxes\/ComboBoxInner\./,
      // A form with the plain kinds of fields: the others come while somebody reads its first section.
      forms: /site\/views\/profile\.|kinds\/plain\/renderers\./,
      // Opened from every page, also from those that have loaded little.
      assistant: /aiAgentsChat\/openAiAgentsChat\.|types\/text\/textReply\./,
      // A report with its table, on a page or in a lookup.
      report: /reportsFramework\/report\/(Report|GenericReport|LookupReport)\./,
    },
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
      shared: { minShareCount: 3 },
    },
  },
};

/** A few files that are needed together, not one for each combination of pages. */
const splitCode = (files: Product['files']) => ({
  groups: [
    // Stays in the browser's cache over many versions of the client.
    { name: 'react', test: /node_modules\/(react|react-dom|scheduler)\// },
    ...Object.entries(files).map(([name, modules]) =>
      modules instanceof RegExp ? { name, test: modules } : { name, ...modules },
    ),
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
      localeTexts({ isChosenByPage: mode !== 'online' }),
      pageParts(),
      runEarly('prefetch'),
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
      modulePreload: { polyfill: false },
      rolldownOptions: {
        input: product.pages,
        output: { codeSplitting: splitCode(product.files) },
      },
    },
  };
});
