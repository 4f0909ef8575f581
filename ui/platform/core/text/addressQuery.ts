import { decodePiece } from './decodePiece';

/** The parameters after the first "?" of an address or a hash route; none if there is no "?". */
export function parseQueryString(text: string | null | undefined): Record<string, string> {
  const query = /\?([^#]*)/.exec(text ?? '')?.[1] ?? '';
  const parts = query.split('&').filter(Boolean);
  return Object.fromEntries(
    parts.map((part) => {
      const [key = ''] = part.split('=', 1);
      return [decodePiece(key), decodePiece(part.slice(key.length + 1))];
    }),
  );
}

/** Removes a parameter from an address, both from its query and from that of its hash route. */
export function removeQueryPartFromUrl(address: string, key: string) {
  return address.replace(/\?[^?#]*/g, (query) => {
    const parts = query.slice(1).split('&');
    const kept = parts.filter((part) => decodePiece(part.split('=', 1)[0] ?? '') !== key);
    if (kept.length === parts.length) return query;
    return kept.length ? `?${kept.join('&')}` : '';
  });
}
