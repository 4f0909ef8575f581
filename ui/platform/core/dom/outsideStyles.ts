/** What outside style sheets may set. */
const ALLOWED = {
  display: 'display',
  position: 'position',
  lineHeight: 'line-height',
  width: 'width',
  height: 'height',
  whiteSpace: 'white-space',
  color: 'color',
  backgroundColor: 'background-color',
  overflow: 'overflow',
  fontFamily: 'font-family',
  fontSize: 'font-size',
  fontWeight: 'font-weight',
  left: 'left',
  top: 'top',
} as const;
const PROPERTIES = Object.keys(ALLOWED) as (keyof typeof ALLOWED)[];

/** The plain rules of a style sheet, the last one first, with what is allowed in them. */
export function reduceStyles(css: string) {
  const rules = [...parse(css)].reverse().flatMap((rule) => {
    if (!(rule instanceof CSSStyleRule) || !rule.selectorText) return [];
    const declarations = PROPERTIES.filter((property) => rule.style[property]).map(
      (property) => `${ALLOWED[property]}:${rule.style[property]};`,
    );
    return `${rule.selectorText}{${declarations.join('')}}`;
  });
  // An escape in the source may stand for "<", and so for the end of the style element.
  return rules.join('\n').replaceAll('<', '\\3c ');
}

/** In a document of its own, where nothing is fetched or drawn. */
function parse(css: string) {
  const inert = document.implementation.createHTMLDocument('');
  const style = inert.createElement('style');
  style.textContent = css;
  inert.head.append(style);
  return style.sheet?.cssRules ?? [];
}
