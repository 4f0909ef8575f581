/** Matches a text in an agent's chart options that begins like a JavaScript function. */
const FUNCTION_TEXT = /^\s*(?:function(?:\s+\w+)?\s*\(|(?:\([^)]*\)|\w+)\s*=>)/;
const MARKUP_SWITCHES = ['useHTML', 'allowHTML'];

/**
 * Removes everything from an agent's chart options that could run code or enable markup. Lists keep their
 * length, since a point's index can be its category.
 */
export function sanitizeChartOptions(value: unknown): unknown {
  if (typeof value === 'string') return FUNCTION_TEXT.test(value) ? undefined : value;
  if (Array.isArray(value)) return value.map((item) => sanitizeChartOptions(item) ?? null);
  if (typeof value !== 'object' || value === null) return value;
  const entries = Object.entries(value).map(([key, item]) => [
    key,
    MARKUP_SWITCHES.includes(key) ? false : sanitizeChartOptions(item),
  ]);
  return Object.fromEntries(entries.filter(([, item]) => item !== undefined));
}
