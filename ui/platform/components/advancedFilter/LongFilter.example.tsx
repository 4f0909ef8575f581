/*
 * Shows a filter of 40 groups with five conditions each, and registers a benchmark on `window`
 * that opens the filter's editor, waits for its fields and then measures typing into one of them.
 */
import { measureTyping } from '../formControls/measureTyping.example';
import { nextFrame } from '../table/longTable/measureFrames.example';
import { AdvancedFilter } from './AdvancedFilter';
import { samples } from './conditionSamples.example';
import type { StoredFilter } from './tree/ExpressionTreeNode';

const conditions: StoredFilter[] = [
  { type: 'AccountCountyName', type_name: 'County', value: '' },
  { type: 'EmplDateBetween', type_name: 'Time', ...samples.EmployeeDateBetweenCondition },
  { type: 'EmplYearsAsOfToday', type_name: 'Years', ...samples.YearsAsOfTodayCondition },
  { type: 'EmplIsMale', type_name: 'Is male' },
  { type: 'AccountState', type_name: 'State', value: 'New Jersey' },
];

const filter: StoredFilter = {
  type: 'OR',
  children: Array.from({ length: 40 }, () => ({ type: 'AND', children: conditions })),
};

export const TwoHundredConditions = () => <AdvancedFilter value={filter} />;

async function measureKeys() {
  document.querySelector<HTMLElement>('.advanced-filter .btns button')?.click();
  // Two of the five conditions carry a `value`, so 40 groups give 40 × 2 = 80 such fields. Without
  // this wait, the measured typing would overlap with the mounting of the rows.
  while (document.querySelectorAll('[role=dialog] [name=value]').length < 80) await nextFrame();
  return measureTyping('value', 'Orange, or what lies around it');
}

// `npm run bench` runs these measurements and prints their results.
Object.assign(window, { measurements: { 'A key in a filter of 200 conditions': measureKeys } });
