/** All rules of the page that are about these class names, in the layers and conditions where they stand. */
export function collectStyles(classNames: readonly string[]) {
  return Array.from(document.styleSheets, (sheet) =>
    collectRules(readRules(sheet), classNames),
  ).join('');
}

/** Sheets of other origins can't be read. */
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
    // Their order decides which rule wins.
    if (rule instanceof CSSLayerStatementRule) return rule.cssText;
    if (rule instanceof CSSImportRule) return collectRules(readRules(rule.styleSheet), classNames);
    if (!(rule instanceof CSSGroupingRule)) return '';
    // What all markup is built on.
    if (rule instanceof CSSLayerBlockRule && rule.name === 'reset') return rule.cssText;
    const inner = collectRules(rule.cssRules, classNames);
    return inner && `${rule.cssText.slice(0, rule.cssText.indexOf('{'))}{${inner}}`;
  }).join('');
}
