/*
 * Shows the comparison table twice with the same plans and attributes. `HealthPlans` holds the
 * data and the selection in state and hands the setters to the table, so changes come back as new
 * props. `InGroups` passes fixed data without callbacks, and nests the same attribute lists in
 * groups instead of joining them.
 */
import { useState } from 'react';
import type { ItemId } from '../features/itemRefs';
import { ComparisonTable } from './ComparisonTable';
import type { ComparisonAttribute } from './comparisonTypes';

/**
 * The deductible and the covered services are matched to the plans by position, so the order of
 * the three lists has to agree: `plus`, at index 1, gets 1000 and two services.
 */
const PLANS = [
  { id: 'basic', name: 'Basic', carrier: 'Harbor Health', price: 84.5, trend: 'up', doctors: 1200 },
  { id: 'plus', name: 'Plus', carrier: 'Harbor Health', price: 1126, trend: 'down', doctors: 2150 },
  { id: 'family', name: 'Family', carrier: 'Nordlys', price: 243.75, trend: '', doctors: 3480 },
].map((plan, index) => ({
  ...plan,
  deductible: [2500, 1000, 0][index],
  covers: [
    [{ id: 1, value: 'Hospital' }],
    [
      { id: 1, value: 'Hospital' },
      { id: 2, value: 'Dentist' },
    ],
    [
      { id: 1, value: 'Hospital' },
      { id: 2, value: 'Dentist' },
      { id: 3, value: 'Glasses' },
    ],
  ][index],
  note: '',
}));

const renderName = ComparisonTable.createHeaderRenderer({
  config: {
    primaryValueKey: 'name',
    secondaryValueKey: 'carrier',
    currencyValue: { key: 'price', arrowKey: 'trend' },
  },
  data: PLANS,
});
/**
 * The keys name fields of the plans. The note's renderer gets an `onChange` only where the table
 * has `onDataChange`, as in `HealthPlans`.
 */
const COSTS: ComparisonAttribute[] = [
  {
    key: 'deductible',
    label: 'Deductible',
    dataRenderer: ComparisonTable.createCurrencyViewRenderer({
      modifications: { hAlign: undefined },
    }),
  },
  { key: 'note', label: 'My note', dataRenderer: ComparisonTable.createTextInputRenderer() },
];
const SERVICES: ComparisonAttribute[] = [
  {
    key: 'covers',
    label: 'What it covers',
    dataRenderer: ComparisonTable.createPillsViewRenderer(),
  },
  { key: 'doctors', label: 'Doctors', dataRenderer: ComparisonTable.createTextViewRenderer() },
];
/**
 * With `grouping` set, these entries become title rows and only their children show values, so
 * `costs` and `services` needn't be fields of a plan.
 */
const GROUPS: ComparisonAttribute[] = [
  { key: 'costs', label: 'Costs', children: COSTS },
  { key: 'services', label: 'Services', children: SERVICES },
];

/** The health plans that employees compare during open enrollment. */
export function HealthPlans() {
  // An edit arrives as a new list, so `PLANS` itself keeps its original entries.
  const [plans, setPlans] = useState(PLANS);
  const [selected, setSelected] = useState<ItemId[]>(['plus']);
  return (
    <ComparisonTable
      data={plans}
      attributes={[...COSTS, ...SERVICES]}
      header={{ renderer: renderName }}
      config={{ selection: {}, enableAttributesFilter: true }}
      selected={selected}
      onSelect={setSelected}
      onDataChange={setPlans}
    />
  );
}

/**
 * Both groups start collapsed, and each shows a count of 2.
 */
export const InGroups = () => (
  <ComparisonTable
    data={PLANS.slice(0, 2)}
    attributes={GROUPS}
    header={{ renderer: renderName }}
    config={{ grouping: { showMembersCount: true } }}
  />
);
