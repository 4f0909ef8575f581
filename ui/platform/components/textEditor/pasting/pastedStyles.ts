/** The styles that pasted text keeps. */
export const RETAINED_PASTE_STYLES =
  'border,font-size,color,line-height,font-family,background,text-align,text-indent';

const SIDES = ['border-top', 'border-right', 'border-bottom', 'border-left'];
const CELL = ['width', 'height', 'text-align', 'vertical-align', 'background-color', ...SIDES];
const LIST = ['list-style-type'];
/** The styles that certain elements keep in place of `RETAINED_PASTE_STYLES`, by tag name. */
const STYLES_BY_ELEMENT: Record<string, string[]> = {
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

/** Style values without any effect, and white backgrounds, which would be visible on dark pages. */
const VALUES_WITHOUT_EFFECT =
  /^$|^(initial|inherit|unset|normal|none|transparent|white|windowtext|rgb\(255, 255, 255\)|rgba\(0, 0, 0, 0\))$|\bnone\b|url\(/i;

export function filterPastedStyles(fragment: HTMLElement) {
  for (const element of fragment.querySelectorAll<HTMLElement>('[style]')) {
    shiftLine(element);
    const isPlainBold = element.matches('b, strong') && isNormalWeight(element.style.fontWeight);
    const kept = [
      ...(STYLES_BY_ELEMENT[element.localName] ?? OTHERS).flatMap((name) => {
        const value = element.style.getPropertyValue(name);
        return VALUES_WITHOUT_EFFECT.test(value) ? [] : `${name}: ${value};`;
      }),
      ...listEmphasis(element),
    ];
    if (kept.length) element.setAttribute('style', kept.join(' '));
    else element.removeAttribute('style');
    // Removes the bold element, with a normal weight, that some word processors put around all text.
    if (isPlainBold) element.replaceWith(...element.childNodes);
  }
}

const SHIFTED: Record<string, string> = { super: 'sup', sub: 'sub' };

/** Adds a `sup` or `sub` element to text that is raised or lowered only by a style. */
function shiftLine(element: HTMLElement) {
  const tag = SHIFTED[element.style.verticalAlign];
  if (!tag || element.closest('sup, sub') || element.matches('td, th')) return;
  // Removes a smaller font size, since `sup` and `sub` make the text smaller by themselves.
  if (/em$|%$|^smaller$/.test(element.style.fontSize)) element.style.fontSize = '';
  const shifted = element.ownerDocument.createElement(tag);
  shifted.append(...element.childNodes);
  element.append(shifted);
}

const isNormalWeight = (weight: string) =>
  weight === 'normal' || (Number(weight) < 600 && weight !== '');

/** The bold, italic and line styles that a pasted element keeps: some word processors use no tags. */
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
