/*
 * Checks the text that small facts and counts on a card turn into: what a list of metadata writes
 * for each entry, and how a count is capped.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { MetaDataList } from './MetaDataList';
import { formatCappedCount } from './MetricLabelButton';

test('facts without a value are left out', async () => {
  const { container } = await render(
    <MetaDataList
      metadata={[
        { key: 'Shift', value: 'Early' },
        { key: 'Badge', value: 0 },
        { key: 'Manager', value: 'Zoë', hasNoSeparator: true },
        { key: 'Team', value: 'Gate' },
      ]}
    />,
  );
  // The entry with the value 0 keeps its `li`, but without text, so four items are expected.
  expect([...container.querySelectorAll('li')].map(({ textContent }) => textContent)).toEqual([
    'Shift: Early',
    '',
    'Manager: Zoë',
    'Team: Gate',
  ]);
});

// Two digits reach up to 99, so 100 is the first capped value; without a limit, 1204 is written in
// full.
test.each([
  [99, 2, '99'],
  [100, 2, '99+'],
  [1204, undefined, '1204'],
])('%d with %s digits reads %s', (value, maxDigits, text) => {
  expect(formatCappedCount(value, maxDigits)).toBe(text);
});
