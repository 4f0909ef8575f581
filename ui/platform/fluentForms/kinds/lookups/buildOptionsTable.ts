import type { LookupTableSettings } from '../../../components/lookups/lookupTable';

/** The table of a field that brings its options along, and doesn't say how they are shown. */
export const buildOptionsTable = (label: string, value: string): LookupTableSettings => ({
  columns: [{ name: label, label: '', isSortable: true }],
  rowKey: value,
  highlightColumns: [label],
});
