import type { TableSortItem } from '../../../ui/platform/components/table/TableColumn';

/** Reads the sort order from a page's address, where "-" before a column means descending order. */
export const toSorting = (sort: string): TableSortItem[] => [
  { name: sort.replace('-', ''), isDescending: sort.startsWith('-') },
];

/** Formats a sort order for a page's address. `undefined` stands for the list's default order. */
export const fromSorting = ([item]: readonly TableSortItem[]) =>
  item && `${item.isDescending ? '-' : ''}${item.name}`;
