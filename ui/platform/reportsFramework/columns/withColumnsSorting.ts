import { pureWrapper } from '../../components/wrappers/pureWrapper';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ReportColumn, ReportSortItem } from '../model/reportRecords';
import { findSortingIndex, sortUpdaterFor } from '../model/sortingUtils';

interface SortedTable {
  sorting?: readonly ReportSortItem[];
  onSortChange: (sorting: ReportSortItem[]) => void;
}

interface SortItemChange {
  /** Without one, the column is sorted no more. */
  newSortItem?: ReportSortItem | null;
  column: Pick<ReportColumn, 'name'>;
  /** The other levels stay. */
  isMultiSort?: boolean;
}

/** Lets a table sort by one column, or by several. */
export const withColumnsSorting = () =>
  pureWrapper('withColumnsSorting', ({ sorting = [], onSortChange }: SortedTable) => ({
    onSortItemChange: useEvent(({ newSortItem, column, isMultiSort }: SortItemChange) => {
      const index = findSortingIndex(sorting, column);
      const sortingIndex = index < 0 ? sorting.length : index;
      onSortChange(sortUpdaterFor(isMultiSort)({ sorting, newSortItem, sortingIndex }));
    }),
  }));
