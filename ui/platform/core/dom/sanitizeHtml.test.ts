/*
 * Checks what the sanitizers leave of markup from outside. Many cases compare the returned string
 * exactly, so the order of attributes and CSS properties matters, while others put the result into
 * the page and ask the browser. `sanitizeHtml` reduces style sheets, `sanitizeDocument` keeps
 * them, and the sanitizers for replies and drawings drop them. The latter two are created with
 * `isOwn`, which tells the site's own images from others.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  createReplySanitizer,
  createSvgSanitizer,
  safeAppend,
  safehtml,
  sanitizeDocument,
  sanitizeHtml,
} from './sanitizeHtml';

beforeEach(() => {
  document.body.innerHTML = '<main></main>';
});
afterEach(() => vi.restoreAllMocks());

const getMain = () => document.querySelector('main') as HTMLElement;
const link = (address: string) => `<a data-navigate="${address}" role="link" tabindex="0">x</a>`;

// In the second case the print rule is dropped and the others come last one first. The shorthand
// `font` comes apart into longhands in the order of the allowed list, so `top` follows them.
test.each([
  [
    '<style>p { color: red; margin: 3px }</style><p>x</p>',
    '<style>@scope{p{color:red;}}</style><p>x</p>',
  ],
  [
    '<style>p { top: 1px } @media print { p { top: 2px } } p { top: 3px; font: 9px serif }</style>',
    '<style>@scope{p{line-height:normal;font-family:serif;font-size:9px;font-weight:normal;top:3px;}\np{top:1px;}}</style>',
  ],
  ['<svg><style>p { margin: 3px }</style></svg>', '<svg><style>@scope{p{}}</style></svg>'],
  ['<a href="#below">x</a>', '<a href="#below">x</a>'],
  ['<a href="https://example.com/?a=1">x</a>', link('https://example.com/?a=1')],
  ['<a href="javascript:alert(1)">x</a>', '<a>x</a>'],
  ['<a data-navigate="java\nscript:alert(1)">x</a>', '<a>x</a>'],
  [
    '<svg><a xlink:href="https://example.com"><text>x</text></a></svg>',
    `<svg>${link('https://example.com').replace('x</a>', '<text>x</text></a>')}</svg>`,
  ],
  ['a<img src="x" onerror="alert(1)"><script>alert(1)</script>b', 'a<img src="x">b'],
])('%s becomes harmless', (markup, expected) => {
  expect(sanitizeHtml(markup)).toBe(expected);
});

test('an outside style sheet reaches its own markup only, also when that comes here again', () => {
  const markup = `<style>
    button { display: none }
    :scope { display: none }
    div { width: 4000px }
    html > body p { color: rgb(1, 2, 3) }
  </style><button>in</button><div id="in">in</div><p>in</p>`;
  document.body.innerHTML = '<button>out</button><div id="out"><main></main></div><p>out</p>';
  getMain().innerHTML = sanitizeHtml(sanitizeHtml(markup));
  const read = (selector: string, property: 'display' | 'width' | 'color') =>
    [...document.querySelectorAll(selector)].map((element) => getComputedStyle(element)[property]);
  // In document order these are the outer button, `main` and the inner button. `main` stays a
  // block because the `:scope` rule is dropped.
  expect(read('main, button', 'display')).toEqual(['inline-block', 'block', 'none']);
  expect(read('#in', 'width')).toEqual(['4000px']);
  expect(read('#out', 'width')).not.toEqual(['4000px']);
  // The selector is cut down to `p`, as no `html` or `body` lies inside the scope. The inner
  // paragraph comes first in the document.
  expect(read('p', 'color').map((color) => color === 'rgb(1, 2, 3)')).toEqual([true, false]);
});

// `\3c` and `\3e` are CSS escapes for angle brackets. A browser may write them out as plain
// characters when it serializes a rule; unless they are escaped again, the text would end the
// style element and create the `img`.
test.each([
  String.raw`<style>a[title="\3c/style\3e\3cimg src=x onerror=alert(1)\3e"] { color: red }</style>`,
  String.raw`<style>p { font-family: "\3c/style\3e\3cimg src=x onerror=alert(1)\3e" }</style>`,
  String.raw`<svg><style>p { font-family: "\3c/style\3e\3cimg src=x onerror=alert(1)\3e" }</style></svg>`,
])('no escape ends the style element: %s', (markup) => {
  getMain().innerHTML = sanitizeHtml(`${markup}<p>x</p>`);
  expect(getMain().querySelector('img')).toBeNull();
  expect(getMain().textContent).toContain('x');
});

test('a document for a shadow root keeps its style sheets, but nothing that runs', () => {
  const styles = '<style>@media print { td { margin: 3px } }</style>';
  const markup = sanitizeDocument(
    `<html><head>${styles}<script>alert(1)</script></head><body><p onclick="alert(1)">x</p></body></html>`,
  );
  expect(markup).toContain(styles);
  expect(markup).toContain('<p>x</p>');
  expect(markup).not.toContain('alert');
});

test('markup is put in place of what is there, or after it', () => {
  safehtml(getMain(), '<b role="note" aria-label="1">1</b>');
  safeAppend(getMain(), '<i onclick="alert(1)">2</i>');
  expect(getMain().innerHTML).toBe('<b role="note" aria-label="1">1</b><i>2</i>');
  expect(() => safehtml(getMain(), {} as string)).toThrow('only primitive arguments supported');
  // The refused call must not have emptied the element.
  expect(getMain().textContent).toBe('12');
});

/**
 * Throws for an address such as `//[`; the case with it still expects the image to give way to its
 * `alt` text.
 */
const isOwn = (address: string) => new URL(address, location.href).origin === location.origin;

// Loading an image sends its address, with all that the query contains, to the host. Of images
// from elsewhere only the alternative text is therefore left.
test.each([
  [
    '<p style="position:fixed" class="c-modal c-markdown__tick" id="_app">x</p>',
    '<p class="c-markdown__tick">x</p>',
  ],
  ['<style>p { color: red }</style><p data-test="a" aria-label="b">x</p>', '<p>x</p>'],
  ['<form action="/x"><input name="a"><button>Go</button></form>', 'Go'],
  ['<div id="qnt-block-1"></div>', '<div id="qnt-block-1"></div>'],
  ['<img src="/ta/plan.png" alt="Plan">', '<img src="/ta/plan.png" alt="Plan">'],
  ['a <img src="https://example.com/?q=salary" alt="Plan"> b', 'a Plan b'],
  ['<img srcset="https://example.com/1 2x" alt="">', '<img alt="">'],
  ['<img src="//[" alt="x"><svg><image href="https://example.com"/></svg>', 'x'],
  ['<a href="https://example.com" target="_top">x</a>', link('https://example.com')],
  ['<a href="javascript:alert(1)">x</a>', '<a>x</a>'],
])('of an agent’s %s comes %s', (markup, expected) => {
  expect(createReplySanitizer(isOwn)(markup)).toBe(expected);
});

// CSS can load files in several spellings: `u\72l(` is an escaped `url(`, and `image-set` takes an
// address without it. A reference within the drawing, such as `url(#a)`, stays.
test.each([
  ['<image href="https://example.com/1.png"/>', ''],
  ['<image href="/ta/1.png"/>', '<image href="/ta/1.png"></image>'],
  ['<image xlink:href="https://example.com/1.png"/>', '<image></image>'],
  ['<style>* { fill: red }</style><g style="fill:red"/>', '<g style="fill:red"></g>'],
  ['<g fill="url(#a)" filter="url(https://example.com/#a)"/>', '<g fill="url(#a)"></g>'],
  ['<g style="--a:image-set(\'https://example.com\' 1x)"/>', '<g></g>'],
  ['<g style="background:u\\72l(https://example.com)"/>', '<g></g>'],
])('of %s in a drawing comes %s', (content, expected) => {
  const sanitize = createSvgSanitizer(isOwn);
  expect(sanitize(`<svg>${content}</svg>`)).toBe(`<svg>${expected}</svg>`);
});
