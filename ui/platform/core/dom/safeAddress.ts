/** In place of "href" on links in outside markup, so that the client decides how they open. */
export const NAVIGATE = 'data-navigate';

const SAFE_SCHEMES = ['http', 'https', 'mailto', 'tel'];

/** Blanks and characters that nobody sees; browsers skip some of them, also inside a scheme. */
const HIDDEN = /[\s\p{C}\p{Z}]/gu;

/**
 * Whether an address may be opened or linked. Every address from outside is checked here first. Allowed are
 * web addresses, mail, phone numbers, and addresses without a scheme, which lead to the client's own pages.
 */
export function isSafeAddress(address: string) {
  const visible = address.replace(HIDDEN, '');
  const scheme = /^([^/?#:]*):/.exec(visible)?.[1];
  return visible !== '' && (scheme === undefined || SAFE_SCHEMES.includes(scheme.toLowerCase()));
}
