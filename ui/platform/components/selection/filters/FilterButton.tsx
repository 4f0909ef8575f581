/*
 * Puts the filter icon, a label and the count, such as " (2)", into an `IconButton`. A count of 0
 * is shown too. `ariaControls` uses the id that `FiltersPopover` gives its section, so both have
 * to share the constant.
 */
import { localize } from '@tovu/i18n';
import type { MouseEvent, Ref } from 'react';
import { IconButton } from '../../buttons/IconButton';
import { FILTERS_POPOVER_ID } from './FiltersPopover';
import './texts';

interface FilterButtonProps {
  appliedFiltersCnt: number;
  isOpen?: boolean;
  labelClasses?: string;
  onClick?: (event: MouseEvent) => void;
  buttonRef?: Ref<HTMLButtonElement>;
}

/** Opens the filters of a list, and says how many are set. */
export const FilterButton = ({
  appliedFiltersCnt,
  isOpen = false,
  labelClasses,
  ...props
}: FilterButtonProps) => (
  <IconButton
    {...props}
    iconName="icon-filter"
    ariaControls={FILTERS_POPOVER_ID}
    aria-expanded={isOpen}
  >
    <span className={labelClasses}>{localize('core.filters')}</span>
    {` (${appliedFiltersCnt})`}
  </IconButton>
);
