interface Emptied<T> {
  /** For a test's messages: the replaced field and its new value, such as "children.0.url (null)". */
  path: string;
  record: T;
}

/**
 * For tests with incomplete responses of the service. Returns copies of a record. In each copy, one field is
 * null, `undefined` or another given value.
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
