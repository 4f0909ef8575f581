/*
 * Turns a label's HTML into a flat list of styled text pieces, in document order. The parsed tree
 * is walked recursively: styles are handed down from parent to child, while one shared list
 * collects the pieces.
 */
import { readColor } from './colors';

export interface TextPiece {
  text: string;
  isBold?: boolean;
  color?: string;
}

const BLOCKS = 'div, p, li, tr';

/** Reads the markup that drawn labels can show: line breaks, bold and coloured text. */
export function readMarkup(markup: string): TextPiece[] {
  // Without `<` or `&` there are neither tags nor entities, so the text needs no parsing.
  if (!/[<&]/.test(markup)) return markup ? [{ text: markup }] : [];
  const body = new DOMParser().parseFromString(markup, 'text/html').body;
  const pieces: TextPiece[] = [];
  collectPieces(body, {}, pieces);
  return pieces;
}

function collectPieces(parent: Element, style: Omit<TextPiece, 'text'>, pieces: TextPiece[]) {
  for (const node of parent.childNodes) {
    if (node instanceof Text && node.data) pieces.push({ ...style, text: node.data });
    if (!(node instanceof HTMLElement) || node.matches('script, style')) continue;
    // A block starts a new line unless nothing stands before it: `<p>a</p><p>b</p>` gives `a`, a
    // break and `b`.
    if (node.matches('br') || (node.matches(BLOCKS) && pieces.length > 0)) {
      pieces.push({ text: '\n' });
    }
    const isBold = style.isBold || node.matches('b, strong') || undefined;
    const color = readColor(node.style.color) ?? style.color;
    collectPieces(node, { isBold, color }, pieces);
  }
}

/** Markup as plain text with line breaks. */
export const toPlainLabel = (markup: string) =>
  readMarkup(markup)
    .map(({ text }) => text)
    .join('');
