/*
 * Keeps two sets of filters apart: those that the rows are requested with, and those still being
 * typed. keepFilterEdits stores typed filters as edits, and applyFilters moves the readable ones
 * into the applied set. Both return the old state object if nothing changed, so callers can
 * compare by identity.
 */
import { deepEqual } from '../../runtime/objects/objectUtils';
import type { FiltersChange } from '../api/ReportApiHandlers';
import { type FilterMap, stripFilterEditState } from '../model/filters/reportFilterUtils';
import type { ReportState } from '../model/ReportState';
import { setFirstPage } from '../model/reportPaging';
import type { ReportColumnFilter } from '../model/reportRecords';
import { isWaiting } from './stateChanges';

const isReadable = ({ rawValuesErrors }: ReportColumnFilter) => !rawValuesErrors?.length;

/** Applies changes of filters. Invalid filters aren't applied, but stay as typed, with their errors. */
export function applyFilters(
  state: ReportState,
  {
    selectors = state.selectors,
    filters: given,
    custom_filter = state.custom_filter,
  }: FiltersChange,
): ReportState {
  const { filters, filterEdits } = given ? settleFilters(state, given) : state;
  const next = { selectors, filters, filterEdits, custom_filter };
  const isSame =
    filters === state.filters &&
    selectors === state.selectors &&
    custom_filter === state.custom_filter;
  // A change of edits alone doesn't touch the rows, so the current page stays. Otherwise paging
  // returns to the first page, because the new result may have fewer pages.
  if (isSame) return filterEdits === state.filterEdits ? state : { ...state, filterEdits };
  return { ...state, ...next, paging: setFirstPage(state.paging) };
}

function settleFilters(state: ReportState, given: FilterMap) {
  const filters: Record<string, ReportColumnFilter> = {};
  const filterEdits = { ...state.filterEdits };
  // A filter that was applied and is now missing has been cleared, so its typed text goes too.
  // Edits that were never applied aren't in this loop and stay.
  for (const key of Object.keys(state.filters)) if (!(key in given)) delete filterEdits[key];
  for (const [key, filter] of Object.entries(given)) {
    const applied = state.filters[key];
    // The identical object means that this filter wasn't touched, so its edit remains.
    if (filter === applied) filters[key] = filter;
    else if (isReadable(filter)) {
      filters[key] = settle(filter, applied);
      delete filterEdits[key];
    } else {
      // The last valid filter keeps working under an invalid edit. If there was none, the key
      // appears in the edits alone.
      if (applied) filters[key] = applied;
      filterEdits[key] = filter;
    }
  }
  return {
    filters: keepIfEqual(state.filters, filters),
    filterEdits: keepIfEqual(state.filterEdits, filterEdits),
  };
}

/** Removes the fields that only the filter's editor needs. */
function settle(filter: ReportColumnFilter, applied?: ReportColumnFilter) {
  const { rawValuesErrors: _, ...typed } = filter;
  const settled = stripFilterEditState(typed);
  return applied && deepEqual(settled, applied) ? applied : settled;
}

/**
 * Hands back the old map for equal content, which the identity checks in applyFilters and
 * keepFilterEdits rely on.
 */
const keepIfEqual = (before: Record<string, ReportColumnFilter>, after: typeof before) =>
  deepEqual(before, after) ? before : after;

/** Stores filters as typed. If the view waits for its run button, the next run applies them. */
export function keepFilterEdits(state: ReportState, given: FilterMap): ReportState {
  if (isWaiting(state)) return applyFilters(state, { filters: given });
  // The result replaces all earlier edits, so a filter typed back to its applied form is no longer
  // an edit.
  const typed = Object.entries(given).filter(
    ([key, filter]) => !deepEqual(filter, state.filters[key]),
  );
  const filterEdits = keepIfEqual(state.filterEdits, Object.fromEntries(typed));
  return filterEdits === state.filterEdits ? state : { ...state, filterEdits };
}
