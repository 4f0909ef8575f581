import { localize } from '@tovu/i18n';
import type { ReactElement } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { ELLIPSIS } from '../../../core/text/punctuation';
import type { ReportActionProps } from '../../api/ReportActionProps';

/** Something that can be done with a report. Each operation takes any record that has what it reads. */
export interface ReportAction<Props = ReportActionProps> {
  /** Without it, the action is there for every report. */
  isVisible?(props: Partial<Props>): boolean;
  isDisabled(props: Partial<Props>): boolean;
  /** Only in the menu it gets the popup of its own that `buildPortal` draws. */
  triggerAction(props: Props, popup?: ActionPopupState): void;
  /** Its entry in the menu, unless it isn't visible. */
  buildItem(props: Props, popup?: ActionPopupState): MenuItem | undefined;
  /** A popup that stays in the page beside the menu, and goes with the report's head. */
  buildPortal?(props: Props, popup: ActionPopupState): ReactElement | undefined;
}

/** Whether the popup of an action is open. */
export interface ActionPopupState {
  isOpened: boolean;
  onOpen: () => void;
  onClose: () => void;
}

/** What an action reads always, and what only tells whether it is offered. */
export type ActionProps<
  Read extends keyof ReportActionProps,
  Asked extends keyof ReportActionProps = never,
> = Pick<ReportActionProps, Read> &
  Partial<Pick<ReportActionProps, Asked | 'isExecuting' | 'isBackgroundExportInProcess'>>;

export const isBusy = ({ isBackgroundExportInProcess, isExecuting }: ActionProps<never>) =>
  Boolean(isBackgroundExportInProcess || isExecuting);

interface PlainAction<Props> extends Omit<ReportAction<Props>, 'buildItem' | 'isDisabled'> {
  id: string;
  labelKey: string;
  /** It opens something, which the three dots tell. */
  isWithPopup?: boolean;
  trackingId?: string;
  /** It does without the report while that is being exported. */
  isForExports?: boolean;
  /** Beside what always does: the report is at work. */
  isDisabled?(props: Partial<Props>): boolean;
  /** What it sets up is on. The icon tells so, and it can be reached while the report is exported. */
  isActive?(props: Props): boolean;
  activeIcon?: string;
}

/** An action with a plain entry in the menu. */
export function createAction<Props extends ActionProps<never>>({
  id,
  labelKey,
  isWithPopup = true,
  trackingId,
  isForExports = false,
  isActive,
  activeIcon,
  ...operations
}: PlainAction<Props>): ReportAction<Props> {
  const isDisabled = (props: Partial<Props>) =>
    (isForExports ? Boolean(props.isExecuting) : isBusy(props)) ||
    Boolean(operations.isDisabled?.(props));
  return {
    ...operations,
    isDisabled,
    buildItem(props, popup) {
      if (operations.isVisible?.(props) === false) return undefined;
      const label = localize(labelKey) + (isWithPopup ? ELLIPSIS : '');
      const onClick = () => operations.triggerAction(props, popup);
      if (isActive?.(props)) {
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
            isDisabled: Boolean(props.isExecuting),
          },
        };
      }
      return {
        component: StyledButton,
        props: {
          key: id,
          label,
          ariaLabel: label,
          noPresetStyles: true,
          trackingId,
          disabled: isDisabled(props),
          onClick,
        },
      };
    },
  };
}
