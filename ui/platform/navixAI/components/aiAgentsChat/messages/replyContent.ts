import { isPlainObject } from '../../../../runtime/objects/objectUtils';

/**
 * An agent's reply comes from outside: any field may be missing or of another kind than it should be.
 * These read one as the kind that a view needs.
 */
export type ReplyRecord = Readonly<Record<string, unknown>>;

/** Empty when it is no record. */
export const readRecord = (value: unknown): ReplyRecord => (isPlainObject(value) ? value : {});

/** The records in a list; others in it count as empty ones, so that each keeps its place. */
export const readRecords = (value: unknown): ReplyRecord[] =>
  Array.isArray(value) ? value.map(readRecord) : [];

/** Empty when it can't be written: lists and records aren't for reading. */
export function readText(value: unknown): string {
  return ['string', 'number', 'boolean', 'bigint'].includes(typeof value) ? String(value) : '';
}

/** What the agent says in a reply of its own kind. */
export const readResponse = (text: unknown): ReplyRecord => readRecord(readRecord(text).response);

/** Names of the client's own blocks; with those of a popup, an entry would cover the page. */
const OWN_CLASS = /^(?:c|u|js|ctrl)-|__/;

/** The class names by which an agent tells what something is. */
export const readClassNames = (value: unknown) =>
  readText(value)
    .split(/\s+/)
    .filter((name) => name && !OWN_CLASS.test(name))
    .join(' ');
