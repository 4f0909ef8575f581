/*
 * Writes page-wide rules for text, extra backgrounds and a feature gradient from the theme. The
 * decider's override sits around the component, so the theme read inside it already carries the
 * surface derived from the primary colour.
 */
import type { ThemeObject } from '@tovu/runtime';
import type { ReactNode } from 'react';
import { GlobalStyles } from './GlobalStyles';
import { withBackgroundDecider } from './themeSurfaces';
import { useCurrentTheme } from './useCurrentTheme';

/** Gives a view a background in the theme's colours while the component is mounted. */
export const GlobalStylesBackground = withBackgroundDecider((theme) => theme.main?.primaryColor)(
  ({ element }: { element?: ReactNode }) => (
    <>
      <GlobalStyles css={getBackgroundCss(useCurrentTheme())} />
      {element}
    </>
  ),
);

function getBackgroundCss({ main, isContentBackgroundDisabled }: ThemeObject) {
  const { primaryColor, secondary2, accentColor, font } = main ?? {};
  const gradient = `linear-gradient(90deg, ${primaryColor} 0%, ${secondary2} 50%, ${primaryColor} 100%)`;
  const rules = [
    font?.main && `.u-main-color { color: ${font.main} !important; }`,
    accentColor && `.u-extra-background { background-color: ${accentColor} !important; }`,
    !isContentBackgroundDisabled && `.feature { background: ${gradient} !important; }`,
  ];
  // A missing theme value leaves undefined in the list and a disabled content background leaves
  // false; both drop out before the join.
  return rules.filter(Boolean).join('\n');
}
