interface Emptied<T> {
  /** Where the part stood, such as "children.0.url". */
  path: string;
  record: T;
}

/**
 * For tests of what reads the service's answers: copies of a record, in each of which one part of it is
 * null, or missing, or whatever else is given.
 */
export function emptyEachPart<T>(
  record: T,
  others: readonly unknown[] = [null, undefined],
): Emptied<T>[] {
  if (typeof record !== 'object' || record === null) return [];
  return Object.entries(record).flatMap(([key, part]) => {
    const put = (value: unknown): T => {
      const copy = structuredClone(record);
      Reflect.set(copy, key, value);
      return copy;
    };
    const inner = emptyEachPart(part, others).map(({ path, record: value }) => ({
      path: `${key}.${path}`,
      record: put(value),
    }));
    return [
      ...others.map((other) => ({
        path: `${key} (${other === undefined ? 'missing' : JSON.stringify(other)})`,
        record: put(other),
      })),
      ...inner,
    ];
  });
}
