import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useColorModeModifier } from '../colorMode/ColorMode';
import { withBackgroundDecider } from '../theming/themeSurfaces';
import { withThemedStyles } from '../theming/withThemedStyles';

interface HeaderPillBodyProps {
  className?: string;
  children?: ReactNode;
}

const withPillColors = withThemedStyles(({ theme: { isDarkBackground, main } }) => {
  const text = isDarkBackground ? main?.fonts?.light.main : undefined;
  const fill = main?.tertiary1;
  return [
    isDarkBackground && '--focus-ring: var(--on-dark-focus-ring);',
    text && `color: ${text};`,
    fill && `> li { background-color: ${fill}; }`,
  ]
    .filter(Boolean)
    .join(' ');
});

/** What a pill without a colour of the theme's own is drawn on, or nearly so. */
const LIGHT_SURFACE = '#ffffff';

/** The segments of a pill, on a surface in the theme's colour. */
export const HeaderPillBody = withBackgroundDecider(
  (theme) => theme.main?.tertiary1 ?? LIGHT_SURFACE,
)(
  withPillColors(function HeaderPillBody({ className, children }: HeaderPillBodyProps) {
    return (
      <ul className={classNames('c-head-pills__body', className, useColorModeModifier())}>
        {children}
      </ul>
    );
  }),
);
