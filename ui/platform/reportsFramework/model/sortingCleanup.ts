import type { ReportSortItem } from './reportRecords';

interface SortedFields {
  sorting: ReportSortItem[];
  selectedFieldNames: readonly string[];
}

/** Returns the same list if all sorted columns are still selected. */
export function removeSortingForNotSelectedFields({ sorting, selectedFieldNames }: SortedFields) {
  const kept = sorting.filter(({ name }) => selectedFieldNames.includes(name));
  return kept.length === sorting.length ? sorting : kept;
}
