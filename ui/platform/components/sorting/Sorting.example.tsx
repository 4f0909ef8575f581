/*
 * Connects the sorting button and popover to a small list. The component holds the chosen sorting
 * and whether the popover is open; both controls get the same options and sorting, and a choice in
 * the popover sorts the list again on the next rendering.
 */
import { useState } from 'react';
import { SortingButton } from './SortingButton';
import { type Sorting, SortingOption, sortingComparator } from './SortingOption';
import { SortingPopover } from './SortingPopover';

const { Type, Indicator } = SortingOption;
/**
 * The state is compared by these texts, not by its keys, so ascending order is Approved, Refused,
 * Waiting.
 */
const STATES = { NEW: 'Waiting', OK: 'Approved', NO: 'Refused' };
const options = [
  new SortingOption(Type.ALPHABETICAL, 'state', 'State', STATES, Indicator.AZ),
  new SortingOption(Type.BY_VALUE, 'hours', 'Hours'),
];
const weeks = [
  { state: 'OK', hours: 38 },
  { state: 'NEW', hours: 41 },
  { state: 'NO', hours: 12 },
] as const;

export function SortedList() {
  const [sorting, setSorting] = useState<Sorting>({ key: 'state', direction: true });
  const [isOpen, setIsOpen] = useState(true);
  const option = options.find(({ sortingKey }) => sortingKey === sorting.key);
  // `toSorted` returns a new array, so `weeks` keeps its order. By hours, ascending order is 12,
  // 38, 41.
  const sorted = option ? weeks.toSorted(sortingComparator(option, sorting.direction)) : weeks;
  return (
    <div style={{ display: 'grid', gap: 16, justifyItems: 'start' }}>
      <SortingButton
        sortingsSettings={options}
        sorting={sorting}
        onClick={() => setIsOpen(!isOpen)}
      />
      {isOpen && (
        <SortingPopover
          sortingsSettings={options}
          sorting={sorting}
          onSortingChange={setSorting}
          onCloseClick={() => setIsOpen(false)}
        />
      )}
      <ol>
        {sorted.map(({ state, hours }) => (
          <li key={state}>
            {STATES[state]}, {hours} hours
          </li>
        ))}
      </ol>
    </div>
  );
}
