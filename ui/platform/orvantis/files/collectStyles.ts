/** The page's CSS rules for these class names, within their layers and conditions. */
export function collectStyles(classNames: readonly string[]) {
  return Array.from(document.styleSheets, (sheet) =>
    collectRules(readRules(sheet), classNames),
  ).join('');
}

/** Returns no rules for style sheets of other origins, which can't be read. */
function readRules(sheet: CSSStyleSheet | null) {
  try {
    return sheet?.cssRules ?? [];
  } catch {
    return [];
  }
}

function collectRules(
  rules: Iterable<CSSRule> | ArrayLike<CSSRule>,
  classNames: readonly string[],
): string {
  return Array.from(rules, (rule) => {
    if (rule instanceof CSSStyleRule) {
      return classNames.some((name) => rule.selectorText.includes(name)) ? rule.cssText : '';
    }
    // Keeps the order of the layers, which decides which rule applies.
    if (rule instanceof CSSLayerStatementRule) return rule.cssText;
    if (rule instanceof CSSImportRule) return collectRules(readRules(rule.styleSheet), classNames);
    if (!(rule instanceof CSSGroupingRule)) return '';
    // Includes all reset styles, since any markup relies on them.
    if (rule instanceof CSSLayerBlockRule && rule.name === 'reset') return rule.cssText;
    const inner = collectRules(rule.cssRules, classNames);
    return inner && `${rule.cssText.slice(0, rule.cssText.indexOf('{'))}{${inner}}`;
  }).join('');
}
