/*
 * Finds one cookie in `document.cookie` by its whole name and decodes its value.
 */
import { decodePiece } from '../text/decodePiece';

export function getCookie(name: string) {
  const start = `${name}=`;
  const cookie = document.cookie.split('; ').find((text) => text.startsWith(start));
  return cookie === undefined ? undefined : decodePiece(cookie.slice(start.length));
}
