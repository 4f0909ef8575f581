/** How a function begins that is written as text. */
const FUNCTION_TEXT = /^\s*(?:function(?:\s+\w+)?\s*\(|(?:\([^)]*\)|\w+)\s*=>)/;
const MARKUP_SWITCHES = ['useHTML', 'allowHTML'];

/**
 * What an agent says about a chart, without anything that could run or switch markup on. Lists keep
 * their length, as a point's place can be its category.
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
