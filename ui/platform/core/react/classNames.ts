/** A component's modifier classes: a text, a list, or a record of names with whether each applies. */
export type ModifiersValue =
  string | readonly string[] | Readonly<Record<string, unknown>> | null | undefined;

export function toClassString(value?: ModifiersValue): string {
  if (!value) return '';
  if (typeof value === 'string') return value.trim();
  if (Array.isArray(value)) return value.join(' ');
  return Object.entries(value)
    .filter(([name, applies]) => name && applies)
    .map(([name]) => name)
    .join(' ');
}

/** Joins modifiers of any form, with one blank between two names. */
export function joinClassNames(...values: ModifiersValue[]): string {
  return values.map(toClassString).join(' ').replace(/\s+/g, ' ').trim();
}
