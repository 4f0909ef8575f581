import { deepEqual, isEmptyValue, isPlainObject } from '../ui/platform/runtime/objects/objectUtils';

type Parts = Record<string, unknown>;

export interface Versions {
  /** What a page knew before its user changed it. */
  known: unknown;
  /** What the page has made of it. */
  sent: unknown;
  /** What the service has by now. */
  stored: unknown;
}

/** A value with what two people have made of it. `settle` decides where both have changed the same. */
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
 * What can change without the rest. The lines of an address belong together, but each phone is a thing of
 * its own, and so is each row of a list whose rows have names.
 */
function readParts(value: unknown): Parts | undefined {
  if (Array.isArray(value)) return readRows(value);
  const isWhole = (part: unknown) =>
    part !== undefined && !isPlainObject(part) && !(Array.isArray(part) && readRows(part));
  return isPlainObject(value) && !Object.values(value).some(isWhole) ? value : undefined;
}

/** Identity numbers are known by their type, and jobs by their first day, as it is stored or in a form. */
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

/** Forms write nothing in several ways. */
function dropEmpty(value: unknown): unknown {
  if (isEmptyValue(value)) return undefined;
  if (Array.isArray(value)) return value.map(dropEmpty);
  if (!isPlainObject(value)) return value;
  const parts = Object.entries(value).map(([name, part]) => [name, dropEmpty(part)]);
  return Object.fromEntries(parts.filter(([, part]) => part !== undefined));
}
