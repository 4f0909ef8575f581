/*
 * Shows `FiltersPopover` on its own and inside a popover that a `FilterButton` opens. In both, the
 * state holds the applied filters, which change only when the user applies the edits.
 */
import { useState } from 'react';
import { NumInput } from '../../formControls/numbers/NumInput';
import { SimplePopover } from '../../popovers/panel/SimplePopover';
import { FilterButton } from './FilterButton';
import { FiltersPopover } from './FiltersPopover';
import { countAppliedFilters, FilterDescriptor, type Filters } from './filterRules';

const { CHECKER, ADVANCE, DATE } = FilterDescriptor.Type;
/**
 * The keys have to match those in `FIRST`, because a filter's value is looked up by its key.
 */
const SETTINGS = [
  new FilterDescriptor(CHECKER, 'status', 'Status'),
  new FilterDescriptor(ADVANCE, 'leave', 'Time off'),
  new FilterDescriptor(DATE, 'hired', 'Hired'),
];
/**
 * One value of each shape: plain booleans, options with `checked` and further data, and a pair of
 * days.
 */
const FIRST: Filters = {
  status: { active: true, onLeave: false, left: false },
  leave: { vacation: { checked: true, days: 5 }, sick: { checked: false } },
  hired: ['2027-03-01', '2027-03-15'],
};
const LABELS = {
  active: 'Active',
  onLeave: 'On leave',
  left: 'Has left',
  vacation: 'Vacation',
  sick: 'Sick leave',
};

export function ListFilters() {
  const [filters, setFilters] = useState(FIRST);
  return (
    <FiltersPopover
      filtersSettings={SETTINGS}
      filters={filters}
      translations={LABELS}
      customRenderFilters={{
        // Shown only while the option is ticked. Spreading `option` keeps its `checked` when the
        // number changes.
        vacation: (option, onChange) => (
          <NumInput
            label="At least so many days"
            value={Number(option.days)}
            onChange={(days) => onChange({ ...option, days })}
          />
        ),
      }}
      onFiltersChange={setFilters}
    />
  );
}

export function OpenedByButton() {
  const [filters, setFilters] = useState(FIRST);
  // State and not a ref, so that the component renders again once the button exists and the
  // popover gets its element.
  const [button, setButton] = useState<HTMLButtonElement | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <FilterButton
        appliedFiltersCnt={countAppliedFilters(filters)}
        isOpen={isOpen}
        buttonRef={setButton}
        onClick={() => setIsOpen(!isOpen)}
      />
      <SimplePopover isOpen={isOpen} relativeTo={button} onClose={() => setIsOpen(false)}>
        <FiltersPopover
          filtersSettings={SETTINGS}
          filters={filters}
          translations={LABELS}
          onFiltersChange={setFilters}
          onCloseClick={() => setIsOpen(false)}
        />
      </SimplePopover>
    </>
  );
}
