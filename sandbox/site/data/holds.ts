/**
 * Whether a stored record contains the values that were sent. Empty values may be missing, and a number that
 * the user may not read is masked with asterisks.
 */
export function holds(stored: object, sent: object) {
  const fields: Record<string, unknown> = { ...stored };
  return Object.entries(sent).every(([name, value]) => isSame(fields[name], value));
}

function isSame(stored: unknown, sent: unknown): boolean {
  if (typeof stored === 'string' && typeof sent === 'string') {
    return stored.trim() === sent.trim() || isHidden(stored, sent);
  }
  if (!isRecord(stored) && !isRecord(sent)) return stored === sent || (!stored && !sent);
  // A removed property must be missing from the stored value, too, so the names of both are compared.
  const [own, other] = [toRecord(stored), toRecord(sent)];
  return Object.keys({ ...own, ...other }).every((name) => isSame(own[name], other[name]));
}

const isHidden = (stored: string, sent: string) =>
  stored.startsWith('*') &&
  stored.length === sent.length &&
  sent.endsWith(stored.replace(/^\*+/, ''));

const isRecord = (value: unknown) => typeof value === 'object' && value !== null;
const toRecord = (value: unknown): Record<string, unknown> =>
  isRecord(value) ? { ...(value as object) } : {};
