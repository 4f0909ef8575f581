import type { ThemeObject } from '@tovu/runtime';
import { joinClassNames } from '../../core/react/classNames';
import { wrapper } from '../../core/react/wrapper';
import { useCurrentTheme } from './useCurrentTheme';

export interface ThemedProps {
  theme: ThemeObject;
  className?: string;
}

/** Returns CSS that depends on the theme, or nothing if the static styles are enough. */
type StyleFunction<Props> = (
  props: Props & ThemedProps,
  surface: { definedBackground?: string },
) => string | false | null | undefined;

/** Passes on a class with styles from the theme, which the component sets on its root element. */
export function withThemedStyles<Props extends object = object>(getStyle?: StyleFunction<Props>) {
  return wrapper('withThemedStyles', (props: Props & { className?: string }) => {
    const theme = useCurrentTheme();
    const surface = { definedBackground: theme.backgroundColor };
    const css = getStyle?.({ ...props, theme }, surface);
    return { theme, className: joinClassNames(props.className, css ? themedClass(css) : '') };
  });
}

const classes = new Map<string, string>();
let sheet: CSSStyleSheet | undefined;

/**
 * Returns the class for a CSS text. Each distinct text gets its own class at first use. The text can contain
 * nested rules, in which "&" stands for the element itself.
 */
function themedClass(css: string) {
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
