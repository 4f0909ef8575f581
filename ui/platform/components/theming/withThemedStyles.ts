import type { ThemeObject } from '@tovu/runtime';
import { joinClassNames } from '../../core/react/classNames';
import { wrapper } from '../../core/react/wrapper';
import { useCurrentTheme } from './useCurrentTheme';

export interface ThemedProps {
  theme: ThemeObject;
  className?: string;
}

/** CSS that follows from the theme, or nothing where the static styles will do. */
type StyleFunction<Props> = (
  props: Props & ThemedProps,
  surface: { definedBackground?: string },
) => string | false | null | undefined;

/** Adds a class with rules computed from the theme; the component puts it on its root element. */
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
 * The class of a CSS text: one for each distinct text, made when it is first asked for. The text
 * may nest and name its own element "&".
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
