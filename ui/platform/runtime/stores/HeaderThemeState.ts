import { atom } from 'nanostores';

export const HeaderTheme = { BRAND: 'brand', GRADIENT: 'gradient' } as const;
export type HeaderThemeName = (typeof HeaderTheme)[keyof typeof HeaderTheme];

const headerTheme = atom<HeaderThemeName | null>(null);

/** How a page wants the site's header to look. */
export const HeaderThemeState = {
  headerTheme,
  setHeaderTheme: (theme: HeaderThemeName | null) => headerTheme.set(theme),
  resetHeaderTheme: () => headerTheme.set(null),
};
