import { useState } from 'react';

let count = 0;
const createKeys = (length: number) => Array.from({ length }, () => `row-${++count}`);

/**
 * React keys for a list of rows that have no id. Call the returned function whenever rows are added or
 * removed, with the index, the number of removed rows and the number of added ones. All other rows keep their
 * keys, and so what the user has typed in them.
 */
export function useRowKeys(length: number) {
  /** The keys of the rendered rows, and those for the list as it will be after all reported changes. */
  const [{ rendered, next }, setKeys] = useState(() => {
    const keys = createKeys(length);
    return { rendered: keys, next: keys };
  });
  let keys = rendered;
  if (next.length === length) keys = next;
  // If no reported change explains the number of rows, other rows were loaded: removes or adds keys.
  else if (rendered.length !== length) {
    keys = [...rendered.slice(0, length), ...createKeys(length - rendered.length)];
  }
  if (keys !== rendered) setKeys({ rendered: keys, next: keys });

  const change = (start: number, removed: number, added = 0) =>
    setKeys((old) => ({
      ...old,
      next: old.next.toSpliced(start, removed, ...createKeys(added)),
    }));
  return [keys, change] as const;
}
