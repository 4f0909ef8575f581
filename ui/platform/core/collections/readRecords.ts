import { isObject } from '../../runtime/objects/objectUtils';

/** The records of a list that the service sends. Invalid entries are left out instead of causing errors. */
export const readRecords = <Entry extends object>(list?: readonly (Entry | null)[] | null) =>
  (list ?? []).filter((entry): entry is Entry => isObject(entry));
