import type { ReportSortItem } from './reportRecords';

interface SortedFields {
  sorting: ReportSortItem[];
  selectedFieldNames: readonly string[];
}

/** The same list, if the table still has all that it is sorted by. */
export function removeSortingForNotSelectedFields({ sorting, selectedFieldNames }: SortedFields) {
  const kept = sorting.filter(({ name }) => selectedFieldNames.includes(name));
  return kept.length === sorting.length ? sorting : kept;
}
