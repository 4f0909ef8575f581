/*
 * Shows the advanced filter empty, filled, negated, switched off, and with faulty or deleted
 * choices. The stored filters below go in through `Kept`, which feeds each applied filter back as
 * the new value. The last two examples skip the popup and hand conditions made from samples
 * straight to `Editors`.
 */
import { useState } from 'react';
import { AdvancedFilter } from './AdvancedFilter';
import { createConditions, deletedOptions, mistakes } from './conditionSamples.example';
import { Editors } from './exampleEditors';
import type { StoredFilter } from './tree/ExpressionTreeNode';

const male = { type: 'EmplIsMale', type_name: 'Is male' };
const inOrange = { type: 'AccountCountyName', type_name: 'County', value: 'Orange' };
const worksHere = { type: 'EmplIsNotTerminated', type_name: 'Works here' };

/**
 * Reads as: works here AND (county Orange OR (NOT male)). The negation is a group of its own with
 * a single child.
 */
const JOINED: StoredFilter = {
  type: 'AND',
  children: [worksHere, { type: 'OR', children: [inOrange, { type: 'NOT', children: [male] }] }],
};
/** A stored filter, without the lists of options that the service provides for its conditions. */
const NOT_HIRED_LATELY: StoredFilter = {
  type: 'NOT',
  children: [
    {
      type: 'EmplDateBetween',
      type_name: 'Time since a date',
      period_type_value: 2,
      date_type: { value: 1, display_name: 'Hire date' },
      period_from: 0,
      period_to: 12,
    },
  ],
};

/** Holds the filter's state, as a page does. */
function Kept({ value: first, place = 200 }: { value?: StoredFilter; place?: number }) {
  const [value, setValue] = useState<StoredFilter | null | undefined>(first);
  return <AdvancedFilter value={value} onChange={setValue} filterParamType={place} />;
}

export const Empty = () => <Kept />;
export const Filled = () => <Kept value={JOINED} />;
export const OneNegated = () => <Kept value={NOT_HIRED_LATELY} />;
export const CompaniesAndTaxExports = () => <Kept place={300} />;

/**
 * Only the toggle has state here. `value` is constant and `onChange` rejects, so applying an edit
 * leaves the popup open with the reason.
 */
export function SwitchedOff() {
  const [isEnabled, setIsEnabled] = useState(false);
  return (
    <AdvancedFilter
      value={JOINED}
      title="Only some people"
      isToggleVisible
      isEnabled={isEnabled}
      onToggle={setIsEnabled}
      onChange={() => Promise.reject(new Error('Nothing is kept here.'))}
    />
  );
}

export const Wrong = () => <Editors value={createConditions(mistakes)} showErrors />;
export const WithDeletedOptions = () => <Editors value={createConditions(deletedOptions)} />;
