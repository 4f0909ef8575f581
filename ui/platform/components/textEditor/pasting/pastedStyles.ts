/** What pasted text keeps of its looks. */
export const RETAINED_PASTE_STYLES =
  'border,font-size,color,line-height,font-family,background,text-align,text-indent';

const SIDES = ['border-top', 'border-right', 'border-bottom', 'border-left'];
const CELL = ['width', 'height', 'text-align', 'vertical-align', 'background-color', ...SIDES];
const LIST = ['list-style-type'];
/** In place of the list above, where only these count. */
const OF_ELEMENT: Record<string, string[]> = {
  table: ['border-collapse', 'width'],
  td: CELL,
  th: CELL,
  img: ['width', 'height', 'float'],
  ul: LIST,
  ol: LIST,
};
const OTHERS = RETAINED_PASTE_STYLES.replace('border', SIDES.join())
  .replace('background', 'background-color')
  .split(',');

/** What says nothing, and a white paper behind the words, which isn't white on dark surfaces. */
const SAYS_NOTHING =
  /^$|^(initial|inherit|unset|normal|none|transparent|white|windowtext|rgb\(255, 255, 255\)|rgba\(0, 0, 0, 0\))$|\bnone\b|url\(/i;

export function filterPastedStyles(fragment: HTMLElement) {
  for (const element of fragment.querySelectorAll<HTMLElement>('[style]')) {
    shiftLine(element);
    const isPlainBold = element.matches('b, strong') && isNormalWeight(element.style.fontWeight);
    const kept = [
      ...(OF_ELEMENT[element.localName] ?? OTHERS).flatMap((name) => {
        const value = element.style.getPropertyValue(name);
        return SAYS_NOTHING.test(value) ? [] : `${name}: ${value};`;
      }),
      ...listEmphasis(element),
    ];
    if (kept.length) element.setAttribute('style', kept.join(' '));
    else element.removeAttribute('style');
    // Some put everything into a bold element that isn't bold.
    if (isPlainBold) element.replaceWith(...element.childNodes);
  }
}

const SHIFTED: Record<string, string> = { super: 'sup', sub: 'sub' };

/** Raises or lowers what has only a style for it, such as the 2 of a square. */
function shiftLine(element: HTMLElement) {
  const tag = SHIFTED[element.style.verticalAlign];
  if (!tag || element.closest('sup, sub') || element.matches('td, th')) return;
  // The new element is smaller by itself.
  if (/em$|%$|^smaller$/.test(element.style.fontSize)) element.style.fontSize = '';
  const shifted = element.ownerDocument.createElement(tag);
  shifted.append(...element.childNodes);
  element.append(shifted);
}

const isNormalWeight = (weight: string) =>
  weight === 'normal' || (Number(weight) < 600 && weight !== '');

/** Where others have elements for bold, italic and lines, some have styles. */
function listEmphasis({ style, localName }: HTMLElement) {
  const kept: string[] = [];
  if (/^(a|h\d|th|table)$/.test(localName)) return kept;
  if (style.fontWeight === 'bold' || Number(style.fontWeight) >= 600)
    kept.push('font-weight: bold;');
  if (style.fontStyle === 'italic') kept.push('font-style: italic;');
  const line = /underline|line-through/.exec(style.textDecorationLine || style.textDecoration)?.[0];
  if (line) kept.push(`text-decoration: ${line};`);
  return kept;
}
