/* A saved view of a report returns all values as texts. The functions below also read the originals. */

/** Whether a stored checkbox is selected. Accepts "1" and "true", also as a number or boolean. */
export const readFlag = (value: unknown) => ['1', 'true'].includes(String(value).toLowerCase());

/** How most report parameters store whether a checkbox is selected. */
export const writeFlag = (isOn: boolean) => (isOn ? '1' : '0');

/** Returns `undefined` for an empty value, and for a value that isn't a number. */
export function readNumber(value: unknown): number | undefined {
  const text = readText(value).trim();
  const number = Number(text);
  return text && Number.isFinite(number) ? number : undefined;
}

/** Returns an empty text if the value is missing, or neither a text, a number nor a boolean. */
export const readText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean'
    ? String(value)
    : '';

/** Reads ids that are joined by ",". They stay texts, and are compared as texts. */
export const readIds = (value: unknown) =>
  readText(value)
    .split(',')
    .map((id) => id.trim())
    .filter(Boolean);

/** A list of the service's records, which may be missing, or null for an empty one. */
export const readRecords = <Item extends object>(value: unknown): readonly Item[] =>
  Array.isArray(value) ? value.filter((item) => typeof item === 'object' && item) : [];
