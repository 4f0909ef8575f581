/** Up to this many possible pairs of groups in a pivot table, an array finds them faster than a map. */
const MAX_TABLE_SIZE = 2 ** 22;

/**
 * The different pairs of numbers at the same positions of two lists, by their first occurrence. An example is
 * the group of rows and the group of columns to which each of a report's rows belongs.
 */
export interface PairGroups {
  count: number;
  /** For each of the report's rows, the index of its pair of groups in `firsts` and `seconds`. */
  ids: Int32Array;
  firsts: Int32Array;
  seconds: Int32Array;
  /** The index of two groups in `firsts` and `seconds`, or -1 if no row of the report belongs to both. */
  find: (first: number, second: number) => number;
}

export function groupPairs(
  first: Int32Array,
  second: Int32Array,
  firstCount: number,
  secondCount: number,
): PairGroups {
  const size = firstCount * secondCount;
  const table = size <= MAX_TABLE_SIZE ? new Int32Array(size) : undefined;
  const map = new Map<number, number>();
  const ids = new Int32Array(first.length);
  const firsts = new Int32Array(Math.min(first.length, size));
  const seconds = new Int32Array(firsts.length);
  let count = 0;
  for (let i = 0; i < first.length; i++) {
    const key = first[i]! * secondCount + second[i]!;
    // Indexes are stored from 1, as 0 stands for a missing pair.
    let id = table ? table[key] : map.get(key);
    if (!id) {
      firsts[count] = first[i]!;
      seconds[count] = second[i]!;
      id = ++count;
      if (table) table[key] = id;
      else map.set(key, id);
    }
    ids[i] = id - 1;
  }
  return {
    count,
    ids,
    firsts: firsts.subarray(0, count),
    seconds: seconds.subarray(0, count),
    find: (one, other) => {
      const key = one * secondCount + other;
      return ((table ? table[key] : map.get(key)) || 0) - 1;
    },
  };
}
