import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

const RING = resolve(import.meta.dirname, '../ui/platform/app/shell/views/ring.html');

/** Where the client draws what lies above the page; the later ones lie above the earlier. */
const PORTALS = [
  '_sidePanel',
  '_popup_portal',
  '_popover_portal',
  '_tooltip_portal',
  '_control_portal',
  '_slide-button_portal',
  '_toast_portal',
];

const PARTS = {
  // Their order is named first, since the parts of the client bring their styles in any order.
  'style layers': '<style>@layer reset, tokens, base, components, themed, utilities;</style>',
  // Until the client is there, which goes on with the same one.
  'loading ring': readFileSync(RING, 'utf8'),
  portals: PORTALS.map((id) => `<div id="${id}"></div>`).join('\n    '),
};

/**
 * Vite plug-in: what several pages have in common, in place of the comment that names it.
 *
 * @returns {import('vite').Plugin}
 */
export function pageParts() {
  return {
    name: 'worvio:page-parts',
    transformIndexHtml: {
      order: 'pre',
      handler: (html) => html.replace(/<!-- ([a-z ]+) -->/g, (all, name) => PARTS[name] ?? all),
    },
  };
}
