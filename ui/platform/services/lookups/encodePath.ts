/**
 * Creates a path from segments that come from outside. Each segment is encoded, so that none leads to another
 * folder. Returns `undefined` if a segment is missing.
 */
export function encodePath(segments: readonly unknown[]) {
  const texts = segments.map((segment) => String(segment ?? ''));
  if (!texts.length || texts.some((text) => /^\.{0,2}$/.test(text))) return undefined;
  return texts.map(encodeURIComponent).join('/');
}

/** Splits an address that comes from outside into its encoded path and its query. */
export function readListAddress(address: unknown) {
  const [path = '', query] = String(address ?? '').split('?');
  return {
    path: encodePath(path.split('/').filter(Boolean)),
    query: Object.fromEntries(new URLSearchParams(query)),
  };
}
