import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { useIsMobileBreakpoint } from '../../../core/react/hooks/modifierHooks';
import { NoPresetStylesButton } from '../../buttons/NoPresetStylesButton';
import { StyledButton } from '../../buttons/StyledButton';
import { ActionsPopover } from '../../popovers/menus/ActionsPopover';
import { PopupFooter } from '../../popups/PopupFooter';
import '../texts';

export interface SelectionButton {
  id: string | number;
  label: string;
  primary: boolean;
  /** Called with the selected rows. The popup stays open. */
  onClick: (keys: unknown[], rows: object[]) => void;
  trackingId?: string;
}

export interface SelectionFooterProps {
  isSelectable?: boolean;
  isMultiSelection?: boolean;
  customButtonsConfig?: readonly SelectionButton[];
  footerText?: ReactNode;
  primaryBtnLabel?: string;
  isShowCancel?: boolean;
  cancelBtnLabel?: string;
  isShowClearAndClose?: boolean;
  isClearAndCloseDisabled?: boolean;
  applyButtonTrackingId?: string;
  cancelButtonTrackingId?: string;
  clearAndCloseButtonTrackingId?: string;
  closeButtonTrackingId?: string;
  selectedCount: number;
  maxSelected?: number;
  onCustomClick: (onClick: SelectionButton['onClick']) => void;
  onApply: () => void;
  onClear: () => void;
  onClose: () => void;
}

/** The buttons of a selection popup. */
export function SelectionFooter({
  isSelectable = true,
  isMultiSelection = false,
  customButtonsConfig = [],
  footerText,
  primaryBtnLabel = localize('core.apply'),
  isShowCancel = false,
  cancelBtnLabel = localize('actions.cancel'),
  isShowClearAndClose = false,
  isClearAndCloseDisabled,
  selectedCount,
  maxSelected = Number.POSITIVE_INFINITY,
  onCustomClick,
  onApply,
  onClear,
  onClose,
  ...trackingIds
}: SelectionFooterProps) {
  const isNarrow = useIsMobileBreakpoint();
  const isInline = !isNarrow && customButtonsConfig.length === 1;
  return (
    <PopupFooter>
      {footerText && <div className="c-selection-popup__footer-text">{footerText}</div>}
      {isInline &&
        customButtonsConfig.map(({ id, onClick, ...button }) => (
          <div key={id} className="c-desktop-custom-button-left">
            <StyledButton {...button} onClick={() => onCustomClick(onClick)} />
          </div>
        ))}
      {isShowClearAndClose && isSelectable && (
        <StyledButton
          label={localize('core.clearAndClose')}
          disabled={isClearAndCloseDisabled}
          trackingId={trackingIds.clearAndCloseButtonTrackingId}
          onClick={onClear}
        />
      )}
      {isShowCancel && isSelectable && (
        <StyledButton
          label={cancelBtnLabel}
          trackingId={trackingIds.cancelButtonTrackingId}
          onClick={onClose}
        />
      )}
      {isSelectable && isMultiSelection && (
        <StyledButton
          primary
          label={primaryBtnLabel}
          disabled={selectedCount === 0 || selectedCount > maxSelected}
          trackingId={trackingIds.applyButtonTrackingId}
          onClick={onApply}
        />
      )}
      {!(isSelectable && isMultiSelection) && (
        <StyledButton
          label={localize('actions.close')}
          trackingId={trackingIds.closeButtonTrackingId}
          onClick={onClose}
        />
      )}
      {!isInline && (
        <ActionsPopover ariaLabel={localize('core.moreActions')} iconClasses="icon-more-actions">
          {customButtonsConfig.map(({ id, label, trackingId, onClick }) => (
            <NoPresetStylesButton
              key={id}
              label={label}
              trackingId={trackingId}
              onClick={() => onCustomClick(onClick)}
            />
          ))}
        </ActionsPopover>
      )}
    </PopupFooter>
  );
}
