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

/** The way from the page to the markup, which is no part of it. */
const WAY_TO_MARKUP = /(^|, )(?:(?:html|:root|body)(?: > | ))+/g;
/** What holds the markup, and belongs to us. */
const HOLDER = /:scope|&/;

/**
 * The plain rules of a style sheet, the last one first, with what is allowed in them. They reach only
 * the markup that the style element came with.
 */
export function reduceStyles(css: string) {
  const rules = [...parse(css)]
    .flatMap(unwrap)
    .reverse()
    .flatMap((rule) => {
      if (!(rule instanceof CSSStyleRule)) return [];
      const selector = rule.selectorText.replace(WAY_TO_MARKUP, '$1');
      if (!selector || HOLDER.test(selector)) return [];
      const declarations = PROPERTIES.filter((property) => rule.style[property]).map(
        (property) => `${ALLOWED[property]}:${rule.style[property]};`,
      );
      return `${selector}{${declarations.join('')}}`;
    });
  // An escape in the source may stand for "<", and so for the end of the style element.
  return rules.length ? `@scope{${rules.join('\n')}}`.replaceAll('<', '\\3c ') : '';
}

/** Markup may come here more than once. Browsers without such rules drop them. */
function unwrap(rule: CSSRule) {
  const isOurs = 'start' in rule && !rule.start && !(rule as CSSScopeRule).end;
  return isOurs ? [...(rule as CSSScopeRule).cssRules] : rule;
}

/** In a document of its own, where nothing is fetched or drawn. */
function parse(css: string) {
  const inert = document.implementation.createHTMLDocument('');
  const style = inert.createElement('style');
  style.textContent = css;
  inert.head.append(style);
  return style.sheet?.cssRules ?? [];
}
