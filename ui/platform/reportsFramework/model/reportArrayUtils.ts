import { unique } from '../../core/collections/listUtils';

type Comparator<T> = (a: T, b: T, isDescending: boolean) => number;

/** Sorts the list itself, by a field or by a comparator. The case of texts doesn't count. */
export function sortByField<T>(list: T[], by: keyof T | Comparator<T>, isDescending = false) {
  if (typeof by === 'function') return list.sort((a, b) => by(a, b, isDescending));
  const getValue = (item: T) => {
    const value = item[by];
    return typeof value === 'string' ? value.toLowerCase() : value;
  };
  const order = isDescending ? -1 : 1;
  return list.sort((a, b) => {
    const [x, y] = [getValue(a), getValue(b)];
    if (x === y) return 0;
    return x < y ? -order : order;
  });
}

/** A copy of the list with the item at `index` replaced. Past the end, the item is added. */
export function replaceAt<T>(list: readonly T[], item: T, index: number) {
  return index < list.length ? list.with(index, item) : [...list, item];
}

interface BlockMove<T> {
  array: readonly T[];
  blockStartIndex: number;
  /** The index of the last item that moves. */
  blockEndIndex: number;
  /** By how many positions the block moves, counted in the list without the block. */
  positionChange: number;
}

export function moveBlock<T>({
  array,
  blockStartIndex,
  blockEndIndex,
  positionChange,
}: BlockMove<T>) {
  const block = array.slice(blockStartIndex, blockEndIndex + 1);
  const rest = array.toSpliced(blockStartIndex, block.length);
  return rest.toSpliced(Math.max(0, blockStartIndex + positionChange), 0, ...block);
}

export function union<T>(first: readonly T[], second: readonly T[]) {
  return unique([...first, ...second]);
}
