/*
 * Draws the button that brings a collapsed global panel back, coloured by the theme in the earlier
 * look. When it mounts while no panel is shown, it takes over a keyboard focus that would
 * otherwise be lost; clicking it hands control to GlobalPanelService.
 */
import { localize } from '@tovu/i18n';
import { useLayoutEffect, useRef } from 'react';
import { GlobalPanelService } from '../../../../components/globalPanel/GlobalPanelService';
import { Icon } from '../../../../components/icons/Icon';
import {
  type ThemedProps,
  withThemedStyles,
} from '../../../../components/theming/withThemedStyles';
import { classNames } from '../../../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../../../core/react/hooks/modifierHooks';
import { hasNewLook } from '../../../../core/user/companyLook';
import { isDarkColor } from '../../../../runtime/theme/colorUtils';
import './texts';

/** The earlier look has one more colour of the theme. */
function getStyle({ theme: { main } }: ThemedProps) {
  // Without a value here, neither the control's colour nor its ink is set from the theme.
  if (hasNewLook() || !main?.secondary2) return undefined;
  // The ink follows the background's brightness to stay readable: a dark `secondary2` gets the
  // light ink, a pale one the normal ink.
  const ink = isDarkColor(main.secondary2) ? 'var(--on-dark-ink)' : 'var(--color-ink)';
  return `--panel-control: ${main.secondary2}; color: ${ink};`;
}

/** Brings the panel back that waits. */
export const CollapsedGlobalPanelButton = withThemedStyles(getStyle)(function PanelControl({
  className,
}: {
  className?: string;
}) {
  const button = useRef<HTMLButtonElement>(null);
  useLayoutEffect(() => {
    // A panel that has taken the place of the other has the focus, too.
    if (GlobalPanelService.panelId.value !== null) return;
    const holder = document.activeElement;
    // Focus counts as lost when it is on the body or inside an inert part of the page. A field in
    // which the user is typing keeps it.
    if (!holder || holder === document.body || holder.closest('[inert]')) button.current?.focus();
  }, []);
  const label = localize('core.collapsedPanel');
  return (
    <div className={classNames('c-global-panel-control', useBackgroundModifiers(), className)}>
      <button
        ref={button}
        type="button"
        className="c-global-panel-control__btn"
        aria-label={label}
        title={label}
        onClick={GlobalPanelService.uncollapse}
      >
        <Icon icon="icon-collapse-right" />
      </button>
      <svg className="c-global-panel-control__corner" viewBox="0 0 100 100" aria-hidden="true">
        <path d="M100 0v100H0C55 100 100 55 100 0Z" />
      </svg>
    </div>
  );
});
