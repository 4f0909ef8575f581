import { ThemeProvider } from '@tovu/runtime';
import { ThemeCssVariables } from '../../components/theming/ThemeCssVariables';
import { render } from '../../core/react/renderRoots';

/** The library's styles follow the theme through variables, which stand on the root element. */
export function drawThemeVariables() {
  const variables = (
    <ThemeProvider>
      <ThemeCssVariables />
    </ThemeProvider>
  );
  render(variables, document.createElement('div'), { sync: true });
}
