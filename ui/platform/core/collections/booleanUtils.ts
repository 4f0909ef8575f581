export function isBoolean(value: unknown): value is boolean {
  return typeof value === 'boolean';
}

/** Reads the loose flags of the service: true, 1, "1" and "true" in any case. */
export function toBoolean(value: unknown) {
  return ['1', 'true'].includes(String(value ?? '').toLowerCase());
}
