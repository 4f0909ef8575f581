/*
 * Checks in a browser what components see at different places in a tree of theme providers, and
 * which CSS results from a theme. A small probe component prints its surroundings as text, so that
 * a whole tree can be compared with a list of strings. The other tests read computed styles and
 * the generated CSS text directly.
 */
import { ThemeContext, type ThemeObject } from '@tovu/runtime';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { COLOR_MODE_TYPE, ColorModeRoot, useColorModeModifier } from '../colorMode/ColorMode';
import { getThemeCss } from './ThemeCssVariables';
import { ThemeOverride } from './ThemeOverride';
import { modifiersToClassNames, useNewBrandingModifiers } from './themeModifiers';
import {
  CancelTheme,
  ColorModeOffComp,
  DarkBackgroundThemingComp,
  LightBackgroundThemingComp,
  NewBrandingOff,
  withBackgroundDecider,
} from './themeSurfaces';
import { useCurrentTheme } from './useCurrentTheme';
import { withThemedStyles } from './withThemedStyles';

/**
 * The primary colour is dark, which matters for the component that derives its surface from it.
 * `NEW_BRANDING` has no class, so it doesn't show up in the printed facts.
 */
const theme: ThemeObject = {
  isMaximumThemingEnabled: true,
  main: { primaryColor: '#144a52', modifiers: { ROUNDED_CORNERS: true, NEW_BRANDING: true } },
};

/**
 * Prints the facts in a fixed order and leaves out those that don't hold, so the expected strings
 * depend on the order of this list.
 */
function Facts() {
  const { isMaximumThemingEnabled, backgroundColor } = useCurrentTheme();
  return (
    <output>
      {[
        ...useBackgroundModifiers(),
        useColorModeModifier() && 'in colour mode',
        isMaximumThemingEnabled && 'fully themed',
        backgroundColor,
        ...Object.keys(modifiersToClassNames(useNewBrandingModifiers())),
      ]
        .filter(Boolean)
        .join(' ')}
    </output>
  );
}

const OnPrimary = withBackgroundDecider((current) => current.main?.primaryColor)(Facts);
const OnYellow = withBackgroundDecider(() => '#ffee00')(Facts);
/**
 * The short form with three digits isn't accepted as a hex colour here, so the decider changes
 * nothing: the theme stays fully themed and gets no background colour.
 */
const OnUnknown = withBackgroundDecider(() => '#fe0')(Facts);

test('each place in the tree knows its surface and switches', async () => {
  const screen = await render(
    <ThemeContext value={theme}>
      <ColorModeRoot
        colorModeType={COLOR_MODE_TYPE.DARK_BLUE}
        isApplyBackgroundGlobalStyles={false}
      >
        <Facts />
        <DarkBackgroundThemingComp>
          <Facts />
          <LightBackgroundThemingComp>
            <Facts />
          </LightBackgroundThemingComp>
          <CancelTheme>
            <Facts />
          </CancelTheme>
        </DarkBackgroundThemingComp>
        <OnPrimary />
        <OnYellow />
        <OnUnknown />
        <NewBrandingOff>
          <ColorModeOffComp>
            <Facts />
          </ColorModeOffComp>
        </NewBrandingOff>
      </ColorModeRoot>
    </ThemeContext>,
  );
  const facts = [...screen.container.querySelectorAll('output')].map((o) => o.textContent);
  // The strings follow the order of the probes in the document. The fourth is still dark and fully
  // themed, because cancelling a theme replaces its colour sections but keeps its top-level flags.
  // The yellow one is light, which also ends full theming. The last is empty, since its providers
  // switch off everything that the probe could print.
  expect(facts).toEqual([
    'in colour mode fully themed m-rounded',
    'm-cm-dark in colour mode fully themed m-rounded',
    'in colour mode fully themed m-rounded',
    'm-cm-dark in colour mode fully themed',
    'm-cm-dark fully themed #144a52 m-rounded',
    '#ffee00 m-rounded',
    'fully themed m-rounded',
    '',
  ]);
});

// Both tiles have the same CSS text and so share a class; the first puts its own class before it.
// After the new colour the text differs, and the same element must get another class.
test('themed styles give one class for each distinct text', async () => {
  const Tile = withThemedStyles(
    ({ theme: { main } }) => `color: ${main?.primaryColor}; &:disabled { color: red; }`,
  )(({ className }: { className?: string }) => <b className={className}>Hours</b>);
  const tiles = (color: string) => (
    <ThemeOverride newTheme={{ main: { primaryColor: color } }}>
      <Tile className="own" />
      <Tile />
    </ThemeOverride>
  );
  const screen = await render(tiles('rgb(1, 2, 3)'));
  const [first, second] = [...screen.container.querySelectorAll('b')];
  expect(first && getComputedStyle(first).color).toBe('rgb(1, 2, 3)');
  expect(first?.className).toBe(`own ${second?.className}`);
  await screen.rerender(tiles('rgb(4, 5, 6)'));
  expect(first && getComputedStyle(first).color).toBe('rgb(4, 5, 6)');
});

test('a theme without some of its sections still writes the colours it has', () => {
  // There is no header or accent section here, and a single colour gives a single declaration.
  const css = getThemeCss({ main: { colorTheme800: '#123456' } });
  expect(css).toBe(':root { --color_theme_800: #123456; }');
  expect(getThemeCss(theme)).toContain('#legacy_modal ._overlay');
});
