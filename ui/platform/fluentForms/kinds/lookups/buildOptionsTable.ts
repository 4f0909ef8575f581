import type { LookupTableSettings } from '../../../components/lookups/lookupTable';

/** The table for a field that has options in its settings, but no table. */
export const buildOptionsTable = (label: string, value: string): LookupTableSettings => ({
  columns: [{ name: label, label: '', isSortable: true }],
  rowKey: value,
  highlightColumns: [label],
});
