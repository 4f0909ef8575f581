/*
 * Checks how typed filters become applied ones, with plain state objects and no service. Typed
 * values first go through keepFilterEdits, which stores them beside the applied filters, and then
 * through applyFilters, which takes over the readable ones. The last test covers the state in
 * which the first function applies them itself.
 */
import { expect, test } from 'vitest';
import { ReportLoadingState } from '../model/ReportState';
import type { ReportColumnFilter } from '../model/reportRecords';
import { loadView } from '../model/views/fakeView';
import { applyFilters, keepFilterEdits } from './filterChanges';

/**
 * Builds a filter as the editor holds it. With an error it has raw text but no values, as for "x"
 * in a field of numbers.
 */
const type = (
  field_name: string,
  text: string,
  ...rawValuesErrors: string[]
): ReportColumnFilter => ({
  field_name,
  operator: { name: 'like' },
  values: rawValuesErrors.length ? [] : [text],
  rawValues: [text],
  rawValuesErrors,
  status: 2,
});
const STATE = loadView();
const NAME = STATE.filters.Name as ReportColumnFilter;

test('what is typed applies only when somebody says so', () => {
  const typed = {
    ...STATE.filters,
    Name: type('Name', 'ann'),
    Hours_0: type('Hours', 'x', 'No number'),
  };
  const kept = keepFilterEdits(STATE, typed);
  expect([kept.filters, Object.keys(kept.filterEdits)]).toEqual([
    STATE.filters,
    ['Name', 'Hours_0'],
  ]);
  // Going back to the applied filter leaves nothing to store, so its edit disappears.
  expect(keepFilterEdits(kept, { ...typed, Name: NAME }).filterEdits).not.toHaveProperty('Name');

  // An invalid filter isn't applied, and the previous one still applies.
  const applied = applyFilters(
    { ...kept, paging: { pageNumber: 4, rowsOnPage: 10 } },
    { filters: typed },
  );
  expect(applied.filters).toEqual({
    ...STATE.filters,
    Name: { field_name: 'Name', operator: { name: 'like' }, values: ['ann'] },
  });
  // Name has left the edits, Hours_0 stays with its error, and the page goes from 4 back to 1.
  expect([applied.filterEdits, applied.paging?.pageNumber]).toEqual([
    { Hours_0: typed.Hours_0 },
    1,
  ]);
});

test('a change of one filter drops what is typed for it, and nothing else', () => {
  const filterEdits = { Name: type('Name', 'ann'), Hours_0: type('Hours', '8') };
  const state = { ...STATE, filterEdits };
  // Passing the applied filters themselves changes nothing, so even the state object stays the
  // same and the typed text survives.
  expect(applyFilters(state, { filters: STATE.filters })).toBe(state);
  const { Name: _, ...others } = STATE.filters;
  const cleared = applyFilters(state, { filters: others });
  expect([cleared.filters, Object.keys(cleared.filterEdits)]).toEqual([others, ['Hours_0']]);
});

test('while the view waits for its button, what is typed applies at once', () => {
  const waiting = { ...STATE, loadingState: ReportLoadingState.LOADING_PREVENTED };
  const next = keepFilterEdits(waiting, { ...STATE.filters, Name: type('Name', 'ann') });
  expect([next.filters.Name?.values, next.filterEdits]).toEqual([['ann'], {}]);
});
