import { isObject } from '../../runtime/objects/objectUtils';

/** The records of a list that the service sends. An odd one is left out, so that it takes no other along. */
export const readRecords = <Entry extends object>(list?: readonly (Entry | null)[] | null) =>
  (list ?? []).filter((entry): entry is Entry => isObject(entry));
