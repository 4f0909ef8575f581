/*
 * Puts an `ActionsList` into the deprecated `DropdownPopover`, after cleaning up the separators at
 * the end of the actions.
 */
import { DropdownPopover, type DropdownPopoverProps } from '../DropdownPopover';
import { ActionsList } from './ActionsList';
import { removeTrailingSeparators } from './menuActions';

interface LegacyActionsPopoverProps extends DropdownPopoverProps {
  hideIfEmpty?: boolean;
  listClasses?: string;
}

/** The older button that opens a menu of actions. */
export function LegacyActionsPopover({
  children,
  hideIfEmpty = true,
  listClasses,
  ariaLabel = '',
  ...dropdownProps
}: LegacyActionsPopoverProps) {
  const actions = removeTrailingSeparators(children);
  // Checked after the separators are removed, so the remaining actions decide. With `hideIfEmpty`
  // off, the button stays even without actions.
  if (hideIfEmpty && !actions.length) return null;
  return (
    <DropdownPopover {...dropdownProps} ariaLabel={ariaLabel}>
      <ActionsList listClasses={listClasses} ariaLabel={ariaLabel}>
        {actions}
      </ActionsList>
    </DropdownPopover>
  );
}
// Differs from the function's name, and is what React's developer tools display.
LegacyActionsPopover.displayName = 'ActionsPopover';
