/*
 * Fills a test table with generated rows, so that filters with thousands of values can be shown,
 * timed and tested.
 */
import { PivotData } from '../../engine/PivotData';
import { createTestTable, TEST_TABLE_VIEW } from '../../table/createTestTable';

/** A table of one field with thousands of values. */
export function createManyMembers(count = 5000) {
  const slice = {
    rows: [{ uniqueName: 'Employee' }],
    measures: [{ uniqueName: 'Hours', aggregation: 'sum' }],
  };
  const table = createTestTable({ rows: 1 });
  const data = new PivotData(
    ['Employee', 'Hours'].map((uniqueName, position) => ({ uniqueName, position })),
  );
  // 7 and 5000 share no factor, so each name occurs ten times, out of order. A `count` divisible
  // by 7 would yield fewer names.
  data.addPage(
    Array.from({ length: count * 10 }, (_, row) => ({
      values: [`Employee ${(row * 7) % count}`, row % 9],
    })),
  );
  table.renderTable({ tableViewData: { ...TEST_TABLE_VIEW, slice }, reportData: data });
  return table;
}
