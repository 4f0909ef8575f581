import type { TableSortItem } from '../../../ui/platform/components/table/TableColumn';

/** A list's order as tables take it. In an address it is a column, with "-" in front when it descends. */
export const toSorting = (sort: string): TableSortItem[] => [
  { name: sort.replace('-', ''), isDescending: sort.startsWith('-') },
];

/** Nothing for the list's own order. */
export const fromSorting = ([item]: readonly TableSortItem[]) =>
  item && `${item.isDescending ? '-' : ''}${item.name}`;
