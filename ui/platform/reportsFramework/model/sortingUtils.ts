import { Device } from '../../core/shell/Device';
import { isDefined } from '../../runtime/objects/objectUtils';
import { repeatableColumnName } from './columns/repeatableColumnsUtils';
import type { ReportColumn, ReportSortItem } from './reportRecords';

interface SortingChange<Item> {
  sorting: readonly Item[];
  /** Without one, the level goes. */
  newSortItem?: Item | null;
  /** The length of the list adds a level; without one it is that of the same name. */
  sortingIndex?: number;
}

/** The levels after a change of one of them. */
export function updateSortingLevel<Item extends Partial<ReportSortItem>>({
  sorting,
  newSortItem,
  sortingIndex = sorting.findIndex(({ name }) => name === newSortItem?.name),
}: SortingChange<Item>): Item[] {
  if (newSortItem) return sorting.toSpliced(toPlace(sortingIndex, sorting), 1, newSortItem);
  return sorting.filter((_, place) => place !== sortingIndex);
}

/** One that isn't there comes last. */
const toPlace = (index: number, { length }: readonly unknown[]) => (index < 0 ? length : index);

/** The new level takes the place of all others. */
export const singleSorting = <Item>({
  newSortItem,
}: Pick<SortingChange<Item>, 'newSortItem'>): Item[] => (newSortItem ? [newSortItem] : []);

export const sortUpdaterFor = (isMultiSort?: boolean) =>
  isMultiSort ? updateSortingLevel : singleSorting;

type SortableColumn = Pick<ReportColumn, 'name' | 'index' | 'parentName'>;

/** The level of a column, or -1. A part of one that repeats is sorted by the name of the whole, and its index. */
export const findSortingIndex = (
  sorting: readonly ReportSortItem[],
  column: Pick<ReportColumn, 'name'>,
) => sorting.findIndex(({ name, index }) => repeatableColumnName(name, index) === column.name);

/** What a press makes of the column's level: up, then down, then none. */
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

/** Whether a press adds a level, and keeps the others. */
export const isMultiSortKey = ({ metaKey, shiftKey, ctrlKey }: Modifiers) =>
  Device.ios ? metaKey : shiftKey || ctrlKey;

/** The number beside the arrow, from 1. A single level has none. */
export const sortLevelNumber = ({
  appliedSorting,
  sortingLength,
  appliedSortingIndex,
}: {
  appliedSorting?: ReportSortItem | null;
  sortingLength: number;
  appliedSortingIndex: number;
}) => (appliedSorting && sortingLength > 1 ? appliedSortingIndex + 1 : undefined);
