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
 * its own, and so is each identity number, which is known by its type.
 */
function readParts(value: unknown): Parts | undefined {
  if (isListOfTypes(value)) return Object.fromEntries(value.map((part) => [part.type, part]));
  const isWhole = (part: unknown) =>
    part !== undefined && !isPlainObject(part) && !isListOfTypes(part);
  return isPlainObject(value) && !Object.values(value).some(isWhole) ? value : undefined;
}

const isListOfTypes = (value: unknown): value is { type: string }[] =>
  Array.isArray(value) &&
  value.every((part) => isPlainObject(part) && typeof part.type === 'string') &&
  new Set(value.map(({ type }) => type)).size === value.length;

const isSame = (a: unknown, b: unknown) => deepEqual(dropEmpty(a), dropEmpty(b));

/** Forms write nothing in several ways. */
function dropEmpty(value: unknown): unknown {
  if (isEmptyValue(value)) return undefined;
  if (Array.isArray(value)) return value.map(dropEmpty);
  if (!isPlainObject(value)) return value;
  const parts = Object.entries(value).map(([name, part]) => [name, dropEmpty(part)]);
  return Object.fromEntries(parts.filter(([, part]) => part !== undefined));
}
