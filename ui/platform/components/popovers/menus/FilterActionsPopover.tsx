/*
 * Renders a menu with a button for each filter option and shows the selected option's name on the
 * button that opens it. The selection belongs to the owner: a click merely calls `onFilterChange`,
 * and the menu changes once a new `selectedItem` is passed in.
 */
import type { MouseEvent } from 'react';
import { Button } from '../../buttons/Button';
import type { PopoverProps } from '../Popover';
import { ActionsPopover } from './ActionsPopover';

/** The sides on which a button's padding is offset, to align it with the edge of its container. */
const IGNORE_PADDINGS_MODE = { LEFT: 'LEFT', RIGHT: 'RIGHT', BOTH: 'BOTH' } as const;

export interface FilterOption {
  /**
   * Has to be unique among the options, since it serves as the React key and decides which button
   * is marked as selected.
   */
  value: string;
  name: string;
  trackingId?: string;
}

interface FilterActionsPopoverProps
  extends Pick<
    PopoverProps,
    'iconName' | 'ariaLabel' | 'buttonClasses' | 'ignorePaddingsMode' | 'disabled' | 'isNotchHidden'
  > {
  options: readonly FilterOption[];
  selectedItem: FilterOption;
  onFilterChange: (event: MouseEvent, option: FilterOption) => void;
  /**
   * Leaves the button without a visible label. Its accessible name is then `ariaLabel` or, failing
   * that, the name of the selected option.
   */
  isUseIconInsteadOfName?: boolean;
}

/** A menu for selecting one of a filter's options. Its button shows the selected option. */
export function FilterActionsPopover({
  isUseIconInsteadOfName = false,
  ariaLabel,
  ...props
}: FilterActionsPopoverProps) {
  // Takes the filter's own properties out, so that they aren't passed on to the popover.
  const { options, selectedItem, onFilterChange, ...popoverProps } = props;
  return (
    <ActionsPopover
      {...popoverProps}
      iconClasses="icon-field-dpd"
      label={isUseIconInsteadOfName ? '' : selectedItem.name}
      ariaLabel={ariaLabel || selectedItem.name}
    >
      {renderButtons(props)}
    </ActionsPopover>
  );
}
FilterActionsPopover.IGNORE_PADDINGS_MODE = IGNORE_PADDINGS_MODE;
// Lets other menus render the same option buttons without this popover.
FilterActionsPopover.renderButtons = renderButtons;

/**
 * Options are compared by value, so `selectedItem` may be a different object from the one in the
 * list. The callback receives a new object with just the value and name, which callers can't
 * compare by identity either.
 */
function renderButtons({
  options,
  selectedItem,
  onFilterChange,
}: Pick<FilterActionsPopoverProps, 'options' | 'selectedItem' | 'onFilterChange'>) {
  return options.map(({ value, name, trackingId }) => (
    <Button
      key={value}
      label={name}
      trackingId={trackingId}
      noPresetStyles
      buttonClasses={value === selectedItem.value ? 'selected' : ''}
      attrs={{ id: value }}
      onClick={(event) => onFilterChange(event, { value, name })}
    />
  ));
}
