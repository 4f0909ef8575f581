/** Pairs up to this number are looked up in a table, which is quicker; above, in a map. */
const MAX_TABLE_SIZE = 2 ** 22;

/** The different pairs of two lists of numbers, in the order in which they first come. */
export interface PairGroups {
  count: number;
  /** For each entry of the lists the place of its pair. */
  ids: Int32Array;
  firsts: Int32Array;
  seconds: Int32Array;
  /** The place of a pair; -1 when there is none. */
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
    // Places are kept from 1, so that 0 means none.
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
