import { memo, type ReactNode } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { Popover, type PopoverProps } from '../Popover';
import { ActionsList, type ActionsListProps } from './ActionsList';
import { removeTrailingSeparators } from './menuActions';

export interface ActionsPopoverProps extends PopoverProps {
  /** The menu's actions: buttons and separators, as a rule. */
  children?: ReactNode;
  /** Whether the menu's button is missing while the menu has no actions. */
  hideIfEmpty?: boolean;
  isCapitalizeItems?: boolean;
  listClasses?: string;
  isArrowKeyEnabled?: boolean;
  renderHead?: ActionsListProps['renderHead'];
}

/** A button that opens a menu of actions. */
export const ActionsPopover = memo(function ActionsPopover({
  children,
  hideIfEmpty = true,
  isCapitalizeItems = true,
  listClasses = '',
  ariaLabel = '',
  isArrowKeyEnabled = true,
  renderHead,
  ...popoverProps
}: ActionsPopoverProps) {
  const actions = removeTrailingSeparators(children);
  if (hideIfEmpty && !actions.length) return null;
  return (
    <Popover isAlignedWithButton {...popoverProps} ariaLabel={ariaLabel}>
      <ActionsList
        listClasses={classNames({ 'capitalize-items': isCapitalizeItems }, listClasses)}
        ariaLabel={ariaLabel}
        isArrowKeyEnabled={isArrowKeyEnabled}
        renderHead={renderHead}
      >
        {actions}
      </ActionsList>
    </Popover>
  );
});
