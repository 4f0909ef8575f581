import type { LookupTableSettings } from '../../../components/lookups/lookupTable';

/** The table in the popup of a lookup field whose settings define options, but no columns for them. */
export const buildOptionsTable = (label: string, value: string): LookupTableSettings => ({
  columns: [{ name: label, label: '', isSortable: true }],
  rowKey: value,
  highlightColumns: [label],
});
