/**
 * A path out of pieces that come from outside: each stays one segment, so none leads elsewhere. Nothing
 * when one of them is missing.
 */
export function encodePath(segments: readonly unknown[]) {
  const texts = segments.map((segment) => String(segment ?? ''));
  if (!texts.length || texts.some((text) => /^\.{0,2}$/.test(text))) return undefined;
  return texts.map(encodeURIComponent).join('/');
}

/** The same for a whole address that data names, and what it asks for behind its "?". */
export function readListAddress(address: unknown) {
  const [path = '', query] = String(address ?? '').split('?');
  return {
    path: encodePath(path.split('/').filter(Boolean)),
    query: Object.fromEntries(new URLSearchParams(query)),
  };
}
