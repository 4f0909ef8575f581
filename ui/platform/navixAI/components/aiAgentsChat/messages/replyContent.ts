import { isPlainObject } from '../../../../runtime/objects/objectUtils';

/**
 * A part of an agent's reply. Since replies come from outside, any field may be missing or have another type,
 * so views read fields with the functions below.
 */
export type ReplyRecord = Readonly<Record<string, unknown>>;

/** Returns the value if it is a record, and otherwise an empty record. */
export const readRecord = (value: unknown): ReplyRecord => (isPlainObject(value) ? value : {});

/** Returns the records of a list. Other items become empty records, so that all keep their positions. */
export const readRecords = (value: unknown): ReplyRecord[] =>
  Array.isArray(value) ? value.map(readRecord) : [];

/** Returns an empty text for lists, records and other values that can't be read. */
export function readText(value: unknown): string {
  return ['string', 'number', 'boolean', 'bigint'].includes(typeof value) ? String(value) : '';
}

/** The content of a reply, which agents send in the field `response`. */
export const readResponse = (text: unknown): ReplyRecord => readRecord(readRecord(text).response);

/**
 * The client's own class names. AI agents can send class names for parts of their replies, but with those of
 * a popup, such a part would cover the page.
 */
const OWN_CLASS = /^(?:c|u|js|ctrl)-|__/;

/** Returns the class names that an agent has sent, without the client's own. */
export const readClassNames = (value: unknown) =>
  readText(value)
    .split(/\s+/)
    .filter((name) => name && !OWN_CLASS.test(name))
    .join(' ');
