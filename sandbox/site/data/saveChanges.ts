import { deepEqual } from '../../../ui/platform/runtime/objects/objectUtils';
import { holds } from './holds';
import type { Sample } from './isLike';
import { quietService, TOLD_IN_FORM } from './siteService';

interface ChangesConfirmation<Stored, Data> {
  service?: typeof quietService;
  /** What a response must contain to confirm the save. */
  sample: NoInfer<Sample<Stored>>;
  readAnew: () => Promise<Stored>;
  /** Whether the record contains the changes after it was loaded again. */
  isSaved?: (stored: NoInfer<Stored>, changes: Partial<Data>) => boolean;
}

/**
 * Saves the values that differ from the record as this page has loaded it. The service refuses to overwrite
 * values that another user has changed since then.
 */
export function saveChanges<Stored extends object, Data extends object>(
  path: string,
  data: Data,
  known: Partial<Data>,
  { service = quietService, isSaved = holds, ...confirmation }: ChangesConfirmation<Stored, Data>,
) {
  const changes = pickChanges(data, known);
  // `undefined` would be left out of the request, so `null` is sent instead.
  const pick = (record: object) =>
    Object.fromEntries(
      Object.keys(changes).map((name) => [name, Reflect.get(record, name) ?? null]),
    );
  const body = { ...pick(data), _known: pick(known) };
  return service.confirm<Stored>(service.put(path, body, undefined, TOLD_IN_FORM), {
    ...confirmation,
    isSaved: (stored) => isSaved(stored, changes),
  });
}

export function pickChanges<Data extends object>(data: Data, known: Partial<Data>): Partial<Data> {
  const changes: Partial<Data> = { ...data };
  for (const [name, value] of Object.entries(data)) {
    if (deepEqual(value, Reflect.get(known, name))) Reflect.deleteProperty(changes, name);
  }
  return changes;
}

/** Whether a save was refused because another user has changed the same values. */
export const isOutdated = (failure: unknown) => Object(failure).status === 409;
