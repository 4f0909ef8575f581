const classes = new Map<string, string>();
let sheet: CSSStyleSheet | undefined;

/**
 * The class of a CSS text: one for each distinct text, made when it is first asked for. The text
 * may nest and name its own element "&".
 */
export function themedClass(css: string) {
  const known = classes.get(css);
  if (known) return known;
  const name = `themed-${classes.size + 1}`;
  classes.set(css, name);
  if (!sheet) {
    sheet = new CSSStyleSheet();
    document.adoptedStyleSheets.push(sheet);
  }
  sheet.insertRule(`@layer themed { .${name} { ${css} } }`, sheet.cssRules.length);
  return name;
}
