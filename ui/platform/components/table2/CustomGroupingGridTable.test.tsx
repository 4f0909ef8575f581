/*
 * Opens and closes rows of the table by their buttons, and compares the rows' texts and the
 * reported ids. One row is open from the start, by an id of another type than that of its record.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CustomGroupingGridTable } from './CustomGroupingGridTable';
import { GridTable } from './GridTable';

test('rows open one by one, and those that are open at first are not reported', async () => {
  const onExpandChange = vi.fn();
  const rows = () => [...document.querySelectorAll('tbody tr')].map((row) => row.textContent);
  await render(
    <CustomGroupingGridTable
      columns={[{ key: 'name', body: GridTable.createTextViewRenderer() }]}
      data={[
        { id: 1, name: 'Amélie' },
        { id: 2, name: 'Bram' },
      ]}
      config={{
        customContent: { getContent: ({ item }) => ({ text: `About ${item.name}` }) },
        // Ids from the page's address are texts, and match ids that are numbers.
        defaultExpandedIds: ['2'],
        onExpandChange,
      }}
    />,
  );
  expect(rows().filter(Boolean)).toEqual(['Amélie', 'Bram', 'About Bram']);
  expect(onExpandChange).not.toHaveBeenCalled();
  await page.getByRole('button', { name: 'Amélie' }).click();
  await page.getByRole('button', { name: 'Bram' }).click();
  // Opening Amélie adds 1 to the ids that are open at first. Closing Bram then removes the text
  // '2', though the record's id is the number 2, and leaves [1].
  expect(onExpandChange.mock.calls.flat()).toEqual([['2', 1], [1]]);
  expect(rows().filter(Boolean)).toEqual(['Amélie', 'About Amélie', 'Bram']);
});
