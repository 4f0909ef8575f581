import { decodePiece } from '../text/decodePiece';

/** The query of a search part, a hash route or a full address; empty when there is none. */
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

/** The address without a query key and its value, wherever in it the key stands. */
export function removeQueryPartFromUrl(address: string, key: string) {
  return address.replace(/\?[^?#]*/g, (query) => {
    const parts = query.slice(1).split('&');
    const kept = parts.filter((part) => decodePiece(part.split('=', 1)[0] ?? '') !== key);
    if (kept.length === parts.length) return query;
    return kept.length ? `?${kept.join('&')}` : '';
  });
}

export function getCookie(name: string) {
  const start = `${name}=`;
  const cookie = document.cookie.split('; ').find((text) => text.startsWith(start));
  return cookie === undefined ? undefined : decodePiece(cookie.slice(start.length));
}

/** Two hexadecimal digits for each character; one beyond them takes four, led by 00. */
export function a2hex(text: string) {
  const toHex = (character: string) => {
    const code = character.charCodeAt(0);
    const isShort = code > 0 && code <= 0xff;
    return isShort ? code.toString(16).padStart(2, '0') : `00${code.toString(16).padStart(4, '0')}`;
  };
  return text.split('').map(toHex).join('');
}

export function hex2a(hex: string) {
  return hex.replace(/00(.{4})|(..)/g, (_, long, short) =>
    String.fromCharCode(Number.parseInt(long ?? short, 16)),
  );
}
