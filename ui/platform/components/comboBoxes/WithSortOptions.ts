/*
 * Passes a combobox its options sorted by label, or unchanged if no direction is given.
 */
import { useMemo } from 'react';
import { wrapper } from '../../core/react/wrapper';
import { compareIgnoringCase } from '../../core/text/compareTexts';
import { type ComboOption, getOptionLabel } from './comboBoxUtils';

export interface SortOptionsProps {
  options?: readonly ComboOption[];
  labelFieldName?: string;
  /** Sorts the options by label, ignoring upper and lower case. */
  sortOptions?: { isAscending?: boolean };
}

/**
 * One shared array, so that missing options don't look new to `useMemo` at each render.
 */
const NONE: readonly ComboOption[] = [];

/** Adds the prop `sortOptions` to a combobox. */
export const WithSortOptions = wrapper(
  'WithSortOptions',
  ({ options = NONE, labelFieldName, sortOptions }: SortOptionsProps) => {
    // Depends on the flag rather than the object, which callers often create anew for each render.
    const isAscending = sortOptions?.isAscending;
    const rows = useMemo(
      () =>
        typeof isAscending === 'boolean' ? sort(options, isAscending, labelFieldName) : options,
      [options, isAscending, labelFieldName],
    );
    return { options: rows };
  },
);

/**
 * Reads each label once. The first `map` creates a new array, so `sort` doesn't reorder the
 * caller's.
 */
function sort(options: readonly ComboOption[], isAscending: boolean, labelFieldName?: string) {
  const direction = isAscending ? 1 : -1;
  return options
    .map((option) => ({ option, label: getOptionLabel(option, { labelFieldName }) }))
    .sort((a, b) => direction * compareIgnoringCase(a.label, b.label))
    .map(({ option }) => option);
}
