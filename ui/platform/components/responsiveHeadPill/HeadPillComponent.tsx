import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useColorModeModifier } from '../colorMode/ColorMode';
import { withBackgroundDecider } from '../theming/themeSurfaces';
import { withThemedStyles } from '../theming/withThemedStyles';
import './HeadPill.css';

interface SegmentConfig {
  /** Whether the segment fills the remaining width of the pill, which is a bar in the page's header. */
  isFullArea?: boolean;
  isNoPadding?: boolean;
  isNoShrink?: boolean;
}

/** One of the variants of a pill, which is a bar in a page's header. The variants differ in width. */
export interface HeadPillConfig {
  title?: ReactNode;
  isCompact?: boolean;
  /** The parts of the bar in the page's header, side by side. Empty parts aren't rendered. */
  segments: readonly ReactNode[];
  /** The settings of the bar's parts by position, empty parts included. */
  segmentsConfig?: readonly (SegmentConfig | null | undefined)[];
}

interface HeadPillProps extends HeadPillConfig {
  isFitContainer?: boolean;
  className?: string;
}

/** A bar of segments side by side, for the header of a page. */
export const HeadPillComponent = ({
  title,
  segments,
  segmentsConfig = [],
  isFitContainer = true,
  isCompact = false,
  className,
}: HeadPillProps) => (
  <div
    className={classNames(
      'c-head-pills',
      { 'm-fit-container': isFitContainer, 'm-compact': isCompact },
      className,
    )}
  >
    {title}
    <HeaderPillBody>
      {segments.map((segment, index) => {
        if (segment === null || segment === undefined || typeof segment === 'boolean') return null;
        const { isFullArea, isNoPadding, isNoShrink } = segmentsConfig[index] ?? {};
        return (
          <li
            key={`key_${index}`}
            className={classNames({
              'm-full-area': isFullArea,
              'm-no-padding': isNoPadding,
              'm-shrink-0': isNoShrink,
            })}
          >
            <div className="c-head-pills__item">{segment}</div>
          </li>
        );
      })}
    </HeaderPillBody>
  </div>
);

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

/** If the theme has no colour for header bars, their text colours are chosen for this background. */
const LIGHT_SURFACE = '#ffffff';

/** The segments of a pill, a bar in the page's header, on a background in the theme's colour. */
const HeaderPillBody = withBackgroundDecider((theme) => theme.main?.tertiary1 ?? LIGHT_SURFACE)(
  withPillColors(function HeaderPillBody({ className, children }: HeaderPillBodyProps) {
    return (
      <ul className={classNames('c-head-pills__body', className, useColorModeModifier())}>
        {children}
      </ul>
    );
  }),
);
