import { Device } from '../../core/shell/Device';
import { isDefined } from '../../runtime/objects/objectUtils';
import { repeatableColumnName } from './columns/repeatableColumnsUtils';
import type { ReportColumn, ReportSortItem } from './reportRecords';

interface SortingChange<Item> {
  sorting: readonly Item[];
  /** Without an item, the sort level is removed. */
  newSortItem?: Item | null;
  /** The index of the sort level to change, or the list's length to add one. By default found by name. */
  sortingIndex?: number;
}

/** The sort levels after one of them has changed. */
export function updateSortingLevel<Item extends Partial<ReportSortItem>>({
  sorting,
  newSortItem,
  sortingIndex = sorting.findIndex(({ name }) => name === newSortItem?.name),
}: SortingChange<Item>): Item[] {
  if (newSortItem) return sorting.toSpliced(toPlace(sortingIndex, sorting), 1, newSortItem);
  return sorting.filter((_, place) => place !== sortingIndex);
}

/** The position of a sort level. A level that doesn't exist yet gets the position at the end. */
const toPlace = (index: number, { length }: readonly unknown[]) => (index < 0 ? length : index);

/** The new sort level replaces all others. */
export const singleSorting = <Item>({
  newSortItem,
}: Pick<SortingChange<Item>, 'newSortItem'>): Item[] => (newSortItem ? [newSortItem] : []);

export const sortUpdaterFor = (isMultiSort?: boolean) =>
  isMultiSort ? updateSortingLevel : singleSorting;

type SortableColumn = Pick<ReportColumn, 'name' | 'index' | 'parentName'>;

/** The index of a column's sort level, or -1. Columns that repeat share a name, and differ by index. */
export const findSortingIndex = (
  sorting: readonly ReportSortItem[],
  column: Pick<ReportColumn, 'name'>,
) => sorting.findIndex(({ name, index }) => repeatableColumnName(name, index) === column.name);

/** The column's sort level after a click: ascending, then descending, then none. */
export function nextSortItem({
  column: { name, parentName, index },
  appliedSorting,
}: {
  column: SortableColumn;
  appliedSorting?: ReportSortItem | null;
}): ReportSortItem | undefined {
  if (appliedSorting?.isDescending) return undefined;
  return {
    name: parentName || name,
    ...(isDefined(index) && { index }),
    isDescending: Boolean(appliedSorting),
  };
}

type Modifiers = Record<'metaKey' | 'shiftKey' | 'ctrlKey', boolean>;

/** Whether a click with these keys adds a sort level, and keeps the others. */
export const isMultiSortKey = ({ metaKey, shiftKey, ctrlKey }: Modifiers) =>
  Device.ios ? metaKey : shiftKey || ctrlKey;

/** The number beside a column's sort arrow: its sort level, from 1. A single level has no number. */
export const sortLevelNumber = ({
  appliedSorting,
  sortingLength,
  appliedSortingIndex,
}: {
  appliedSorting?: ReportSortItem | null;
  sortingLength: number;
  appliedSortingIndex: number;
}) => (appliedSorting && sortingLength > 1 ? appliedSortingIndex + 1 : undefined);
