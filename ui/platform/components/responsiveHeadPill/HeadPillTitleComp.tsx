/*
 * Renders a pill's title with an optional info icon beside it. The icon is either a button with a
 * click handler or a mere carrier of a tooltip, and the handler wins if both are given. With
 * neither, only the title is drawn.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { IconButton } from '../buttons/IconButton';
import { useColorModeModifier } from '../colorMode/ColorMode';
import { Tooltip } from '../popovers/tooltips/Tooltip';
import { STYLE } from '../popovers/tooltips/tooltipConstants';
import { withThemedStyles } from '../theming/withThemedStyles';
import './HeadPill.css';

interface HeadPillTitleProps {
  title?: ReactNode;
  /** The tooltip of the icon beside the title, if the icon has no `onInfoIconClick`. */
  infoIconTooltip?: string;
  /**
   * Called without the click event.
   */
  onInfoIconClick?: () => void;
  /**
   * Names the clickable icon, both as its title and for screen readers. It has no effect without
   * `onInfoIconClick`.
   */
  iconTitle?: string;
  className?: string;
}

const withSurfaceColor = withThemedStyles(({ theme: { isDarkBackground, main } }) => {
  // Only a dark background with a light font colour in the theme gives a value. Otherwise the
  // result is falsy, and no colour rule is added.
  const color = isDarkBackground && main?.fonts?.light.main;
  // `!important` lets the theme's colour win over ordinary rules for the same element.
  return color && `color: ${color} !important;`;
});

/** The title in front of a pill, which is a bar in the page's header. */
export const HeadPillTitleComp = withSurfaceColor(function HeadPillTitle({
  title,
  infoIconTooltip,
  onInfoIconClick,
  iconTitle,
  className,
}: HeadPillTitleProps) {
  return (
    <div className={classNames('c-head-pills__header', useColorModeModifier(), className)}>
      <div className="c-head-pills__header-label">{title}</div>
      {onInfoIconClick && (
        <IconButton
          iconName="icon-account-info"
          modifiers="m-small-items"
          title={iconTitle}
          ariaLabel={iconTitle}
          onClick={() => onInfoIconClick()}
        />
      )}
      {!onInfoIconClick && infoIconTooltip && (
        <Tooltip text={infoIconTooltip} contentStyle={STYLE.WHITE} isTabbable={false}>
          <IconButton
            iconName="icon-info-announcement"
            modifiers="m-small-items"
            ariaLabel={infoIconTooltip}
          />
        </Tooltip>
      )}
    </div>
  );
});
