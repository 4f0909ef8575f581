/*
 * Checks for each sample that its filled parameters read the same before and after their numbers
 * and booleans become texts. Both forms pass through `loadedSelectors`, and the row's count, words
 * and toggle are compared. A row that tests a parameter with `=== true`, for instance, would fail
 * here.
 */
import { expect, test } from 'vitest';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { loadedSelectors } from '../../model/selectors/selectorsTransform';
import { selectorsMap } from '../selectorsMap';
import type { SelectorSamples } from './SelectorSample';

const modules = import.meta.glob<{ samples: SelectorSamples }>('./*/*Samples.ts', { eager: true });
const samples = Object.values(modules).flatMap((module) => Object.entries(module.samples));

/** Converts numbers and booleans to texts, since a view returns all stored values as texts. */
const toTexts = (parameters: object) =>
  JSON.parse(JSON.stringify(parameters), (_, value) =>
    typeof value === 'number' || typeof value === 'boolean' ? String(value) : value,
  );

test.each(samples)('%s reads the same once a view has stored it', (type, sample) => {
  const row = selectorsMap.get(type);
  const read = (parameters: Record<string, unknown>) => {
    // This name ties the stored parameters to the definition, so both get the same one.
    const name = String(sample.options?.name ?? type);
    const definition: ReportSelector = {
      name,
      type,
      label: sample.label ?? type,
      is_visible: true,
      options: sample.options ?? {},
      parameters: {},
    };
    const [selector = definition] = loadedSelectors([definition], [{ name, parameters }]);
    const { label = '', options = {} } = selector;
    const source = { name, label, options, parameters: selector.parameters };
    return {
      count: row?.counter?.(source.parameters),
      words: row?.pill?.getWords(source),
      toggle: row?.pill?.getToggle?.(source)?.isOn,
    };
  };
  // Types without a counter or toggle give undefined on both sides, which counts as equal.
  expect(read(toTexts(sample.filled))).toEqual(read(sample.filled));
});
