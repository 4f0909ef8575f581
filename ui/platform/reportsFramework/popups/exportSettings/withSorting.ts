/*
 * Adds sorting to a table by keeping the chosen sort items in state and passing on sorted rows,
 * marked columns and the handler that changes the sorting. Both derived lists are memoized, so
 * they stay the same objects until their inputs change.
 */
import { useMemo, useState } from 'react';
import type { TableColumn, TableSortItem } from '../../../components/table/TableColumn';
import { wrapper } from '../../../core/react/wrapper';
import { compareTexts } from '../../../core/text/compareTexts';

type Comparator = (a: unknown, b: unknown) => number;

interface SortingOptions {
  sortableColumns: readonly string[];
  /** How the values of a column are compared. */
  comparatorProvider?: { get(name: string): Comparator };
  defaultSorting?: readonly TableSortItem[];
}

interface SortedTableProps {
  columns: readonly TableColumn[];
  data: readonly object[];
}

/**
 * Null and undefined compare like an empty text.
 */
const asTexts = { get: (): Comparator => (a, b) => compareTexts(String(a ?? ''), String(b ?? '')) };

/** Lets people sort the rows of a table by one of its columns. */
export const withSorting = ({
  sortableColumns,
  comparatorProvider = asTexts,
  defaultSorting = [],
}: SortingOptions) =>
  wrapper('withSorting', ({ columns, data }: SortedTableProps) => {
    const [sorting, onSortChange] = useState<readonly TableSortItem[]>(defaultSorting);
    const sorted = useMemo(() => {
      // Only the first sort item counts. Without one, the rows keep the order in which they were
      // given.
      const [first] = sorting;
      if (!first) return data;
      const order = comparatorProvider.get(first.name);
      // Flipping the sign, rather than reversing the list, keeps equal rows in their given order
      // in both directions.
      const sign = first.isDescending ? -1 : 1;
      const getValue = (row: object): unknown => Reflect.get(row, first.name);
      return data.toSorted((a, b) => sign * order(getValue(a), getValue(b)));
    }, [data, sorting]);
    const sortable = useMemo(
      () =>
        columns.map((column) =>
          sortableColumns.includes(column.name) ? { ...column, isSortable: true } : column,
        ),
      [columns],
    );
    return { columns: sortable, data: sorted, sorting, onSortChange };
  });
