import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

const RING = resolve(import.meta.dirname, '../ui/platform/app/shell/views/ring.html');

/** Elements for everything that the client renders above the page. Later ones lie above earlier ones. */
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
  // Sets the order of the style layers first, since the client's style sheets load in any order.
  'style layers': '<style>@layer reset, tokens, base, components, themed, utilities;</style>',
  // Visible until the client has started, which then renders the same ring.
  'loading ring': readFileSync(RING, 'utf8'),
  portals: PORTALS.map((id) => `<div id="${id}"></div>`).join('\n    '),
};

/**
 * Vite plugin: replaces a comment such as "portals" by the part of that name, which several pages share.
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
