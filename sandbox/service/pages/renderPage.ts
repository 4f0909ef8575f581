/*
 * Puts a title, an optional subtitle and ready markup into a complete HTML document and returns it
 * as a string. Styles and icon are embedded, so the page needs no further request for them.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Language } from '../data/languages';
import { Html, html } from './html';

const TOKENS = resolve(import.meta.dirname, '../../../ui/platform/components/styles/tokens.css');
/**
 * Read once when the module loads, so a changed icon needs a restart, unlike the styles. The
 * encoding matters because a raw # would end the data URL's content.
 */
const ICON = `data:image/svg+xml,${encodeURIComponent(
  readFileSync(resolve(import.meta.dirname, '../../../resources/icon.svg'), 'utf8'),
)}`;

/** The styles are read for each page, so that changes show without a restart. */
const readStyles = () =>
  [TOKENS, resolve(import.meta.dirname, 'page.css')]
    .map((path) => readFileSync(path, 'utf8'))
    .join('\n');

interface Page {
  language: Language;
  title: string;
  subtitle?: string;
  /**
   * Has to be Html, because a plain string would be escaped and show its tags as text.
   */
  content: Html;
}

/** A plain page that needs no script. */
export function renderPage({ language, title, subtitle, content }: Page) {
  // The styles are wrapped in Html because browsers don't decode character references inside a
  // style element, so escaped quotes or > signs would break the CSS.
  return html`<!doctype html>
<html lang="${language}">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <link rel="icon" href="${ICON}">
    <title>${title}</title>
    <style>${new Html(readStyles())}</style>
  </head>
  <body>
    <header>
      <div class="mark" aria-hidden="true">
        <svg width="27" height="27" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round"><path d="M20.942 13.021a9 9 0 1 0 -9.407 7.967"/><path d="M12 7v5l3 3"/><path d="M15 19l2 2l4 -4"/></svg>
      </div>
      <h1>${title}</h1>
    </header>
    <main>
      ${subtitle && html`<h2>${subtitle}</h2>`}
      ${content}
    </main>
  </body>
</html>`.text;
}
