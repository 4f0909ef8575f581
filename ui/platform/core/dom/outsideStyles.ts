/** The CSS properties that a style sheet in HTML from elsewhere, such as an email, may set. */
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

/** The "html > body" at the beginning of a CSS selector. It is removed: in `@scope` it can't match. */
const WAY_TO_MARKUP = /(^|, )(?:(?:html|:root|body)(?: > | ))+/g;
/** Selectors of the element around sanitized HTML. The HTML's own style sheets mustn't change it. */
const HOLDER = /:scope|&/;

/**
 * Reduces an outside style sheet to its plain rules, the last one first, with the allowed properties. The
 * rules apply only to the markup that the style element came with.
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
  // Escapes each "<", which could otherwise end the style element.
  return rules.length ? `@scope{${rules.join('\n')}}`.replaceAll('<', '\\3c ') : '';
}

/** Unwraps the `@scope` of an earlier `reduceStyles`. Browsers that don't know `@scope` drop its rules. */
function unwrap(rule: CSSRule) {
  const isOurs = 'start' in rule && !rule.start && !(rule as CSSScopeRule).end;
  return isOurs ? [...(rule as CSSScopeRule).cssRules] : rule;
}

/** Parses the style sheet in a document of its own, where nothing is fetched or rendered. */
function parse(css: string) {
  const inert = document.implementation.createHTMLDocument('');
  const style = inert.createElement('style');
  style.textContent = css;
  inert.head.append(style);
  return style.sheet?.cssRules ?? [];
}
