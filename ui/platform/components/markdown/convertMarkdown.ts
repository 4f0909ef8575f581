import { Marked, type RendererObject, type Tokens } from 'marked';
import { createReplySanitizer } from '../../core/dom/sanitizeHtml';
import { isServiceAddress } from '../../core/http/serviceAddress';

/** Rules for converting markdown that override our own. If one returns false, our own rule applies. */
export type MarkdownRenderer = RendererObject;

/** A "<" in markdown that begins no HTML element. */
const PLAIN_BRACKET = /<(?!\/?[a-z][\w-]*(?:\s[^<>]*)?\/?>)/gi;

const ownRenderer: MarkdownRenderer = {
  table({ header, rows }) {
    const head = header.length ? `<thead>${toRow(header, 'th')}</thead>` : '';
    const body = rows.map((cells) => toRow(cells, 'td')).join('');
    const table = `<table>${head}<tbody>${body}</tbody></table>`;
    return `<div class="c-markdown__table-wrapper"><div class="c-markdown__table-scroll-container">${table}</div></div>`;
  },
  // The user can't change the checkboxes in a text, so they are rendered as symbols.
  checkbox: ({ checked }) => `<span class="c-markdown__tick">${checked ? '☑' : '☐'}</span> `,
};

function toRow(cells: Tokens.TableCell[], tag: 'th' | 'td') {
  return `<tr>${cells.map(({ tokens }) => `<${tag}>${tokens.map(toSource).join('')}</${tag}>`).join('')}</tr>`;
}

/** In table cells, markdown such as "**" is shown as it was written. Only HTML elements are rendered. */
function toSource({ type, raw }: Tokens.Generic) {
  if (type === 'codespan') return raw.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  return raw.replace(PLAIN_BRACKET, '&lt;');
}

let sanitize: ((markup: string) => string) | undefined;

/** Creates a function that converts markdown to sanitized markup. */
export function createMarkdownConverter(renderer: MarkdownRenderer = {}) {
  const marked = new Marked({ renderer: ownRenderer }, { renderer });
  sanitize ??= createReplySanitizer(isServiceAddress);
  const clean = sanitize;
  return (text: string) => clean(marked.parse(text, { async: false }));
}
