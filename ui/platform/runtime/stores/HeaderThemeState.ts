import { atom } from 'nanostores';

export const HeaderTheme = { BRAND: 'brand', GRADIENT: 'gradient' } as const;
export type HeaderThemeName = (typeof HeaderTheme)[keyof typeof HeaderTheme];

const headerTheme = atom<HeaderThemeName | null>(null);

/** The look of the site's header, as requested by the current page. */
export const HeaderThemeState = {
  headerTheme,
  setHeaderTheme: (theme: HeaderThemeName | null) => headerTheme.set(theme),
  resetHeaderTheme: () => headerTheme.set(null),
};
