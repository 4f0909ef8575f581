import { useState } from 'react';

let count = 0;
const createKeys = (length: number) => Array.from({ length }, () => `row-${++count}`);

/**
 * Keys for the rows of a list that its owner holds, where the rows have no id. Whoever adds or removes
 * rows says so with the second function, which takes what `splice` does: where, how many go, how many
 * come. The other rows keep their keys, and with them what is half-typed in them.
 */
export function useRowKeys(length: number) {
  /** The keys that are drawn, and those for when the owner has taken all changes. */
  const [{ drawn, next }, setKeys] = useState(() => {
    const keys = createKeys(length);
    return { drawn: keys, next: keys };
  });
  let keys = drawn;
  if (next.length === length) keys = next;
  // The owner has another list.
  else if (drawn.length !== length) {
    keys = [...drawn.slice(0, length), ...createKeys(length - drawn.length)];
  }
  if (keys !== drawn) setKeys({ drawn: keys, next: keys });

  const change = (start: number, removed: number, added = 0) =>
    setKeys((old) => ({
      ...old,
      next: old.next.toSpliced(start, removed, ...createKeys(added)),
    }));
  return [keys, change] as const;
}
