import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { ELLIPSIS } from '../../../core/text/punctuation';
import type { OwnedReport } from '../../api/useReport';
import { isBusy, isLoading } from '../../model/ReportState';

/** Something that can be done with a report. It reads the report at the moment of each call. */
export interface ReportAction {
  /** Without it, the action is there for every report. */
  isVisible?(report: OwnedReport): boolean;
  isDisabled(report: OwnedReport): boolean;
  /** Only in the menu it gets the state of its `Popup`. */
  triggerAction(report: OwnedReport, popup?: ActionPopupState): void;
  /** Its entry in the menu, unless it isn't visible. */
  buildItem(report: OwnedReport, popup?: ActionPopupState): MenuItem | undefined;
  /** A popup that stays in the page beside the menu, and goes with the report's head. It is there while open. */
  Popup?: ComponentType<ActionPopupState>;
}

/** Whether the popup of an action is open. */
export interface ActionPopupState {
  isOpened: boolean;
  onOpen: () => void;
  onClose: () => void;
}

interface PlainAction extends Omit<ReportAction, 'buildItem' | 'isDisabled'> {
  id: string;
  labelKey: string;
  /** It opens something, which the three dots tell. */
  isWithPopup?: boolean;
  trackingId?: string;
  /** It does without the report while that is being exported. */
  isForExports?: boolean;
  /** Beside what always does: the report is at work. */
  isDisabled?(report: OwnedReport): boolean;
  /** Why that is so, and what to do. */
  disabledReasonKey?: string;
  /** What it sets up is on. The icon tells so, and it can be reached while the report is exported. */
  isActive?(report: OwnedReport): boolean;
  activeIcon?: string;
}

/** An action with a plain entry in the menu. */
export function createAction({
  id,
  labelKey,
  isWithPopup = true,
  trackingId,
  isForExports = false,
  disabledReasonKey,
  isActive,
  activeIcon,
  ...operations
}: PlainAction): ReportAction {
  const isRunning = ({ getState }: OwnedReport) => isLoading(getState().loadingState);
  const isDisabled = (report: OwnedReport) =>
    (isForExports ? isRunning(report) : isBusy(report.getState())) ||
    Boolean(operations.isDisabled?.(report));
  return {
    ...operations,
    isDisabled,
    buildItem(report, popup) {
      if (operations.isVisible?.(report) === false) return undefined;
      const label = localize(labelKey) + (isWithPopup ? ELLIPSIS : '');
      const onClick = () => operations.triggerAction(report, popup);
      if (isActive?.(report)) {
        return {
          component: IconButton,
          props: {
            key: id,
            children: label,
            ariaLabel: label,
            trackingId,
            onClick,
            iconName: activeIcon,
            modifiers: 'btn-iconed',
            isDisabled: isRunning(report),
          },
        };
      }
      const reason =
        disabledReasonKey && operations.isDisabled?.(report) && localize(disabledReasonKey);
      return {
        component: StyledButton,
        props: {
          key: id,
          label,
          ariaLabel: label,
          noPresetStyles: true,
          trackingId,
          disabled: isDisabled(report),
          onClick,
          ...(reason && {
            title: reason,
            buttonClasses: 'menu-item-forward',
            children: <span className="menu-item-sub-label">{reason}</span>,
          }),
        },
      };
    },
  };
}
