/*
 * Renders the buttons at the end of a panel's header: changing the width, collapsing and closing,
 * each only if the props ask for it. It holds no state; the panel passes in `isExpanded` and the
 * handlers.
 */
import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import { IconButton } from '../buttons/IconButton';
import type { GLOBAL_PANEL_SIDE } from '../LibraryConstants';
import './texts';

/** The icons depend on the panel's side, since the panel expands away from that edge. */
const ICONS = {
  RIGHT: { collapse: 'icon-collapse-right', grow: 'icon-expand', shrink: 'icon-contract' },
  LEFT: { collapse: 'icon-collapse-left', grow: 'icon-contract', shrink: 'icon-expand' },
} as const;

export interface GlobalPanelButtonsProps {
  side: keyof typeof GLOBAL_PANEL_SIDE;
  isExpanded: boolean;
  /** Whether the panel has a button that changes its width. */
  isExpandPanelBtnAvailable: boolean;
  isCollapsible: boolean;
  /**
   * Also moves the class `c-global-panel__close-btn` to the collapse button, which then stands
   * last in the row.
   */
  isCloseButtonHidden: boolean;
  /**
   * Changes only the accessible name; the tooltip of the button stays the general text for
   * closing.
   */
  closeButtonAriaLabel?: string;
  expandTrackingId?: string;
  collapseTrackingId?: string;
  closeTrackingId?: string;
  onExpand: () => void;
  onCollapse: () => void;
  onClose: () => void;
}

export function GlobalPanelButtons({
  side,
  isExpanded,
  isCollapsible,
  isCloseButtonHidden,
  closeButtonAriaLabel = localize('core.close'),
  ...props
}: GlobalPanelButtonsProps) {
  // The icons for growing and shrinking are swapped between the sides: `icon-expand` widens a
  // panel on the right, but narrows one on the left.
  const icons = ICONS[side];
  // Names what the next press will do and not the present state, so an expanded panel offers to
  // shrink.
  const growLabel = localize(isExpanded ? 'actions.shrinkPanel' : 'actions.growPanel');
  return (
    <>
      {props.isExpandPanelBtnAvailable && (
        <div className="c-global-panel__expand-btn">
          <IconButton
            iconName={isExpanded ? icons.shrink : icons.grow}
            ariaLabel={growLabel}
            title={growLabel}
            trackingId={props.expandTrackingId}
            onClick={props.onExpand}
          />
        </div>
      )}
      {isCollapsible && (
        <div
          className={classNames('m-collapsed', isCloseButtonHidden && 'c-global-panel__close-btn')}
        >
          <IconButton
            iconName={icons.collapse}
            ariaLabel={localize('core.collapse')}
            title={localize('core.collapse')}
            trackingId={props.collapseTrackingId}
            onClick={props.onCollapse}
          />
        </div>
      )}
      {!isCloseButtonHidden && (
        <div className="c-global-panel__close-btn">
          <IconButton
            iconName="icon-waived"
            ariaLabel={closeButtonAriaLabel}
            title={localize('core.close')}
            trackingId={props.closeTrackingId}
            onClick={props.onClose}
          />
        </div>
      )}
    </>
  );
}
