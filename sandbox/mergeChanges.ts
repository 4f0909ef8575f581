import { deepEqual, isEmptyValue, isPlainObject } from '../ui/platform/runtime/objects/objectUtils';

type Parts = Record<string, unknown>;

export interface Versions {
  /** The value that the page had loaded before the user changed it. */
  known: unknown;
  /** The value with the user's changes, as the page sends it to the service. */
  sent: unknown;
  /** The value that the service has stored by now. */
  stored: unknown;
}

/** Merges two users' changes to a value. `settle` decides where both have changed the same part. */
export function mergeChanges(
  { known, sent, stored }: Versions,
  settle: (versions: Versions) => unknown,
): unknown {
  if (isSame(stored, known) || isSame(stored, sent)) return sent;
  if (isSame(sent, known)) return stored;
  const [old, own, other] = [readParts(known), readParts(sent), readParts(stored)];
  if (!old || !own || !other) return settle({ known, sent, stored });
  const parts = Object.keys({ ...own, ...other })
    .map((name) => {
      const part = { known: old[name], sent: own[name], stored: other[name] };
      return [name, mergeChanges(part, settle)] as const;
    })
    .filter(([, part]) => part !== undefined);
  return Array.isArray(sent) ? parts.map(([, part]) => part) : Object.fromEntries(parts);
}

/**
 * The parts of a value that can change independently. An address is a single part, but each phone number is a
 * part of its own, and so is each row of a list whose rows have names.
 */
function readParts(value: unknown): Parts | undefined {
  if (Array.isArray(value)) return readRows(value);
  const isWhole = (part: unknown) =>
    part !== undefined && !isPlainObject(part) && !(Array.isArray(part) && readRows(part));
  return isPlainObject(value) && !Object.values(value).some(isWhole) ? value : undefined;
}

/** Fields that identify a row: the type of an identity number, or the first day of a job. */
const ROW_NAMES = ['type', 'effective_from', 'date_from'];

function readRows(rows: unknown[]): Parts | undefined {
  const names = rows.map(
    (row) => isPlainObject(row) && ROW_NAMES.map((name) => row[name]).find(Boolean),
  );
  const areKnown = names.every((name) => typeof name === 'string');
  if (!areKnown || new Set(names).size < rows.length) return undefined;
  return Object.fromEntries(rows.map((row, index) => [names[index], row]));
}

const isSame = (a: unknown, b: unknown) => deepEqual(dropEmpty(a), dropEmpty(b));

/** Removes empty values, since forms send them in several ways. */
function dropEmpty(value: unknown): unknown {
  if (isEmptyValue(value)) return undefined;
  if (Array.isArray(value)) return value.map(dropEmpty);
  if (!isPlainObject(value)) return value;
  const parts = Object.entries(value).map(([name, part]) => [name, dropEmpty(part)]);
  return Object.fromEntries(parts.filter(([, part]) => part !== undefined));
}
