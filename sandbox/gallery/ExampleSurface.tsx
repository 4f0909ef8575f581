/*
 * Wraps the gallery's examples in the theme, background and density that the settings name. The
 * settings are read once, as the module loads, so another look needs a new page load. The theme is
 * changed at that point too, before anything is rendered.
 */
import { changeTheme, ThemeProvider, ThemeTransform } from '@tovu/runtime';
import type { ReactNode } from 'react';
import {
  CompactIconButtonsOn,
  CompactOn,
  CompactRadioButtonsOn,
  DefaultOn,
} from '../../ui/platform/components/density/Density';
import { ThemeCssVariables } from '../../ui/platform/components/theming/ThemeCssVariables';
import { ThemeOverride } from '../../ui/platform/components/theming/ThemeOverride';
import { settings } from './gallerySettings';
import { galleryThemes } from './galleryThemes';

const isDark = settings.surface === 'dark';
const chosen = settings.theme && galleryThemes[settings.theme];
// Without a theme in the settings, or with a name that `galleryThemes` lacks, the current theme
// stays.
if (chosen) changeTheme(ThemeTransform.transform(chosen));
/**
 * `AllCompactOn` can be used above its definition because function declarations are hoisted; a
 * `const` would throw here.
 */
const Density = settings.density === 'compact' ? AllCompactOn : DefaultOn;

/** Renders the examples with the selected theme, background and density. */
export function ExampleSurface({ children }: { children: ReactNode }) {
  return (
    <ThemeProvider>
      <ThemeOverride newTheme={{ isDarkBackground: isDark }}>
        <ThemeCssVariables />
        <Density>
          <div className={isDark ? 'gallery__surface m-cm-dark' : 'gallery__surface'}>
            {children}
          </div>
        </Density>
      </ThemeOverride>
    </ThemeProvider>
  );
}

/** Makes all controls compact. Icon buttons and radio buttons need wrappers of their own for that. */
function AllCompactOn({ children }: { children: ReactNode }) {
  return (
    <CompactOn>
      <CompactIconButtonsOn>
        <CompactRadioButtonsOn>{children}</CompactRadioButtonsOn>
      </CompactIconButtonsOn>
    </CompactOn>
  );
}
