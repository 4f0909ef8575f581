import { ThemeProvider } from '@tovu/runtime';
import { ThemeCssVariables } from '../../components/theming/ThemeCssVariables';
import { render } from '../../core/react/renderRoots';

/** Sets CSS variables for the theme on the root element, where the components' styles read them. */
export function renderThemeVariables() {
  const variables = (
    <ThemeProvider>
      <ThemeCssVariables />
    </ThemeProvider>
  );
  render(variables, document.createElement('div'), { sync: true });
}
