/** Up to this number of possible pairs, they are looked up in an array, which is faster than a map. */
const MAX_TABLE_SIZE = 2 ** 22;

/** The different pairs of two lists of numbers, in the order in which they first occur. */
export interface PairGroups {
  count: number;
  /** For each position in the two lists, the index of its pair of numbers. */
  ids: Int32Array;
  firsts: Int32Array;
  seconds: Int32Array;
  /** Returns the index of a pair, or -1 if the pair doesn't exist. */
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
