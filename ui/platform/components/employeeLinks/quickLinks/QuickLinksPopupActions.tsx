/*
 * Shows an employee's actions as buttons and starts the one that is clicked. Both exported lists
 * share one generic component, which draws the buttons and calls `onClose` before `onStart`; they
 * differ in what `onStart` does. An employee action runs its own callback or opens a popup with
 * its component, while an Orvantis action gets the account's ID.
 */
import type { QuickLinksAccount } from '../../../services/quickLinks/QuickLinksConverter';
import { Button } from '../../buttons/Button';
import { LayoutColumns } from '../../layout/LayoutColumns';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { QuickLinksButton } from './QuickLinksButton';
import type { EmployeeAction, OrvantisAction } from './quickActions';
import { showActionPopup } from './showActionPopup';

/**
 * Opening and closing must use the same ID, or the action's `onClose` wouldn't reach its popup.
 */
const ACTION_POPUP_ID = 'quick_action_popup';

interface ActionsProps<Action> {
  actions?: readonly Action[];
  account: QuickLinksAccount;
  className?: string;
  /** Closes the popup of quick links before an action starts. */
  onClose?: () => void;
}

interface QuickLinksPopupActionsProps extends ActionsProps<EmployeeAction> {
  /** Called with the type of each action that the user has completed. */
  onActionCompleted?: (type: string) => void;
}

export function QuickLinksPopupActions({
  account,
  onActionCompleted,
  ...list
}: QuickLinksPopupActionsProps) {
  // `onAction` takes precedence over `popupComponent`. For an action with neither, a click does
  // nothing beyond closing the quick links.
  const start = ({ type, onAction, popupComponent: Content }: EmployeeAction) => {
    if (onAction) return onAction(account);
    if (!Content) return undefined;
    return showActionPopup(
      ACTION_POPUP_ID,
      <Content
        account={account}
        onActionCompleted={() => onActionCompleted?.(type)}
        onClose={() => ViewPopupService.close(ACTION_POPUP_ID)}
      />,
    );
  };
  // `account` and `onActionCompleted` were taken out of `list`, since only `start` needs them.
  return <ActionButtons {...list} onStart={start} />;
}
QuickLinksPopupActions.displayName = 'QuickLinksPopupActions';

export const QuickLinksPopupOrvantisActions = ({
  account,
  ...list
}: ActionsProps<OrvantisAction>) => (
  <ActionButtons {...list} onStart={({ onAction }) => onAction({ empId: account.accountId })} />
);
QuickLinksPopupOrvantisActions.displayName = 'QuickLinksPopupOrvantisActions';

interface ActionButtonsProps<Action> extends Omit<ActionsProps<Action>, 'account'> {
  onStart: (action: Action) => unknown;
}

/**
 * `type` serves as the key, so it must be unique within a list.
 */
const ActionButtons = <Action extends { type: string; label: string }>({
  actions = [],
  className,
  onClose,
  onStart,
}: ActionButtonsProps<Action>) => (
  <LayoutColumns isNoIndents>
    {actions.map((action) => (
      <QuickLinksButton key={action.type} className={className}>
        <Button
          noPresetStyles
          buttonClasses="btn-block"
          onClick={() => {
            onClose?.();
            onStart(action);
          }}
        >
          {action.label}
        </Button>
      </QuickLinksButton>
    ))}
  </LayoutColumns>
);
