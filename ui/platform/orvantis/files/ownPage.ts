import { writeFontFaces } from '../../charts/live/exportFont';
import { escapeText } from '../../core/text/escapeText';

interface OwnPage {
  title: string;
  /** Markup, with all texts in it escaped. */
  body: string;
  styles: string;
  /** The element from which the values of the CSS variables are read. */
  source?: Element;
  mimeType?: string;
}

/** A page that can be opened without the client and without a network: it has all that it needs. */
export async function createOwnPage({
  title,
  body,
  styles,
  source = document.documentElement,
  mimeType = 'text/html',
}: OwnPage) {
  const pageStyles = `body{margin:24px;background:var(--color-paper);color:var(--color-paper-ink);font:var(--font-text)}${styles}`;
  const { lang, dir } = document.documentElement;
  const fonts = await writeFontFaces(body);
  return new Blob(
    [
      `<!doctype html><html lang="${escapeText(lang)}" dir="${escapeText(dir)}"><head><meta charset="utf-8">`,
      '<meta name="viewport" content="width=device-width">',
      `<title>${escapeText(title)}</title>`,
      `<style>${fonts}${writeTokens(pageStyles + body, source)}${pageStyles}</style></head>`,
      `<body>${body}</body></html>`,
    ],
    { type: mimeType },
  );
}

/** The current values of the CSS variables that the page uses. */
function writeTokens(text: string, source: Element) {
  const values = getComputedStyle(source);
  const names = new Set(Array.from(text.matchAll(/var\(\s*(--[\w-]+)/g), ([, name = '']) => name));
  const tokens = Array.from(names, (name) => [name, values.getPropertyValue(name)]);
  return `:root{${tokens.flatMap(([name, value]) => (value ? `${name}:${value};` : [])).join('')}}`;
}
