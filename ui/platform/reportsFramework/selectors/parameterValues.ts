/* A view gives back as texts what it has stored, whatever was written. These read both. */

/** Whether a box is ticked: "1", "true", and what they stand for. */
export const readFlag = (value: unknown) => ['1', 'true'].includes(String(value).toLowerCase());

/** How most kinds store a tick. */
export const writeFlag = (isOn: boolean) => (isOn ? '1' : '0');

/** Nothing for an empty value, and for one that isn't a number. */
export function readNumber(value: unknown): number | undefined {
  const text = readText(value).trim();
  const number = Number(text);
  return text && Number.isFinite(number) ? number : undefined;
}

/** Empty for what is missing, and for what no text can stand for. */
export const readText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean'
    ? String(value)
    : '';

/** Ids stay texts, and are compared as such. */
export const readIds = (value: unknown) =>
  readText(value)
    .split(',')
    .map((id) => id.trim())
    .filter(Boolean);

/** A list of the service's records, which may be missing, or null for an empty one. */
export const readRecords = <Item extends object>(value: unknown): readonly Item[] =>
  Array.isArray(value) ? value.filter((item) => typeof item === 'object' && item) : [];
