import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { ELLIPSIS } from '../../../core/text/punctuation';
import type { OwnedReport } from '../../api/useReport';
import { isBusy, isLoading } from '../../model/ReportState';

/** An action that the user can apply to a report. Each function reads the report's latest state. */
export interface ReportAction {
  /** Without this function, the action is available in every report. */
  isVisible?(report: OwnedReport): boolean;
  isDisabled(report: OwnedReport): boolean;
  /** `popup` is missing if the action isn't started from the report's menu. */
  triggerAction(report: OwnedReport, popup?: ActionPopupState): void;
  /** The action's menu entry, or `undefined` if the action isn't visible. */
  buildItem(report: OwnedReport, popup?: ActionPopupState): MenuItem | undefined;
  /** The action's popup. Rendered only while it is open, and closed when the header unmounts. */
  Popup?: ComponentType<ActionPopupState>;
}

/** Whether the popup of an action is open, and the functions that open and close it. */
export interface ActionPopupState {
  isOpened: boolean;
  onOpen: () => void;
  onClose: () => void;
}

interface PlainAction extends Omit<ReportAction, 'buildItem' | 'isDisabled'> {
  id: string;
  labelKey: string;
  /** Whether the action opens a popup. Its label then ends with three dots. */
  isWithPopup?: boolean;
  trackingId?: string;
  /** Whether the action stays enabled while the report is exported in the background. */
  isForExports?: boolean;
  /** Further reasons to disable the action. While the report is busy, it is disabled anyway. */
  isDisabled?(report: OwnedReport): boolean;
  /** The key of a text that says why the action is disabled, and what the user can do. */
  disabledReasonKey?: string;
  /**
   * Whether what the action sets up, such as a schedule, is active. If so, an icon marks the end of the menu
   * entry, and the user can also change the schedule during exports.
   */
  isActive?(report: OwnedReport): boolean;
  activeIcon?: string;
}

/** Creates an action with an ordinary entry in the report's menu. */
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
            rightIcon: activeIcon,
            modifiers: 'btn-iconed',
            buttonClasses: 'm-icon-last',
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
