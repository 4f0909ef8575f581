import type { TableSortItem } from '../../../ui/platform/components/table/TableColumn';

/** Converts an order from an address, where "-" before a column's name stands for descending order. */
export const toSorting = (sort: string): TableSortItem[] => [
  { name: sort.replace('-', ''), isDescending: sort.startsWith('-') },
];

/** Converts an order for an address. `undefined` stands for the list's default order. */
export const fromSorting = ([item]: readonly TableSortItem[]) =>
  item && `${item.isDescending ? '-' : ''}${item.name}`;
