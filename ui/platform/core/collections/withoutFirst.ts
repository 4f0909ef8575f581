/** The list without the first occurrence of an item; the same list when it isn't there. */
export function withoutFirst<T>(list: readonly T[], item: T): readonly T[] {
  const first = list.indexOf(item);
  return first < 0 ? list : list.filter((_, index) => index !== first);
}
