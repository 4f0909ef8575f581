import type { Service } from './Service';

/** Beside the key sets that there always are. */
const FIRST_KEY_SET = 1000;
const KEPT_KEY_SETS = 100;

/** Keeps all that a search or a report has found, so that a page can step through it. */
export function keepKeySet({ data: { keySets } }: Service, keys: (number | string)[]) {
  const [oldest] = keySets.keys();
  if (oldest !== undefined && keySets.size >= KEPT_KEY_SETS) keySets.delete(oldest);
  const id = ([...keySets.keys()].at(-1) ?? FIRST_KEY_SET) + 1;
  keySets.set(id, keys);
  return id;
}
