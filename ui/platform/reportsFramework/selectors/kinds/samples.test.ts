/*
 * Checks the rows of `selectorsMap` against the samples of all kinds. Each sample goes through
 * `loadedSelectors` as if a view had stored its parameters, and then `read` collects the count,
 * the pill's words and the state of its toggle. One test compares the sample's own values with
 * their form as texts, the other pins the exact words of some pills. `getWords` may return
 * nothing, one entry or a list, which `read` flattens into one list.
 */
import { expect, test } from 'vitest';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { loadedSelectors } from '../../model/selectors/selectorsTransform';
import { joinPillWords } from '../pills/PillParts';
import { selectorsMap } from '../selectorsMap';
import type { SelectorSample, SelectorSamples } from './SelectorSample';

/**
 * The pattern covers files exactly one folder down whose names end in `Samples.ts`, so a new
 * kind's samples join the tests without being registered.
 */
const modules = import.meta.glob<{ samples: SelectorSamples }>('./*/*Samples.ts', { eager: true });
const samples = Object.values(modules).flatMap((module) => Object.entries(module.samples));

/** Converts numbers and booleans to texts, since a view returns all stored values as texts. */
const toTexts = (parameters: object) =>
  JSON.parse(JSON.stringify(parameters), (_, value) =>
    typeof value === 'number' || typeof value === 'boolean' ? String(value) : value,
  );

/** What the pill and the filters button show of a view's parameter. */
function read(type: string, sample: SelectorSample, parameters: Record<string, unknown>) {
  const row = selectorsMap.get(type);
  // The definition and the stored parameters have to carry the same name. A sample can set it in
  // its options, otherwise the type serves as the name.
  const name = String(sample.options?.name ?? type);
  const definition: ReportSelector = {
    name,
    type,
    label: sample.label ?? type,
    is_visible: true,
    options: sample.options ?? {},
    parameters: {},
  };
  // If no selector comes back, the bare definition with its empty parameters is read instead.
  const [selector = definition] = loadedSelectors([definition], [{ name, parameters }]);
  const { label = '', options = {} } = selector;
  const source = { name, label, options, parameters: selector.parameters };
  return {
    count: row?.counter?.(source.parameters),
    words: [row?.pill?.getWords(source) ?? []].flat(),
    toggle: row?.pill?.getToggle?.(source)?.isOn,
  };
}

test.each(samples)('%s reads the same once a view has stored it', (type, sample) => {
  expect(read(type, sample, toTexts(sample.filled))).toEqual(read(type, sample, sample.filled));
});

// Each row holds a type and then its pill's texts in order, as many as the pill has: two for
// `ListVerticalSubVertical`, three for `DetailedHoursOverview`.
test.each([
  ['Accruals2BankCategory', 'Bank category: Overtime'],
  ['Accruals2Category', 'Category: Vacation'],
  ['AdditionalCostTree', 'Additional cost center: Project'],
  ['CompanyEIN', 'Employer: Halden & Voss GmbH'],
  ['CompanyRate', 'Night rate'],
  ['CompanyRateTables', 'Rate table: Office'],
  ['CompensationCycle', 'Cycle: Spring review'],
  ['DetailedHoursOverview', 'Employees with data', 'With missing punches', 'Total hours: <= 37.5'],
  ['DropdownOptions', 'Carrier: North & Sons'],
  ['HRSurvey', 'Survey: Safety week'],
  ['List', 'Layout: By department'],
  ['ListVerticalSubVertical', 'Vertical: Logistics', 'Subvertical: Ports'],
  ['Position', 'Position: Rigger'],
  ['RadiusSearch_Applicant', 'Radius: 25 km'],
  ['TimeEmplPrepPayResultSnapShots', 'Historical snapshot: June 16 to 30, sent'],
  ['TimePrepPayPeriodSnapShots', 'Snapshot: June 1 to 15, approved'],
  ['WorkersCompCarrier', 'Carrier: Harbor Mutual'],
])('the pill of %s names what is chosen: %s', (type, ...words) => {
  // A type without a sample is read with no parameters at all.
  const sample = Object.fromEntries(samples)[type] ?? { filled: {} };
  expect(read(type, sample, sample.filled).words.map(joinPillWords)).toEqual(words);
});
