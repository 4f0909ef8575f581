export type LinkType = 'LINK' | 'EMAIL';

/**
 * The address that a saved value opens: a web address for a link, "mailto:" for an email address. Anything
 * else, such as a script, opens nothing.
 */
export function getLinkAddress(savedValue: string | null | undefined, type: LinkType) {
  const value = savedValue?.trim();
  if (!value) return undefined;
  if (type !== 'LINK') return /^mailto:/i.test(value) ? value : `mailto:${value}`;
  const scheme = /^([a-z][a-z\d+.-]*:)?\/\//i.exec(value);
  if (scheme?.[1] && !/^https?:$/i.test(scheme[1])) return undefined;
  const isBareHost = !/[/?#]/.test(value);
  const address = scheme ? value : `http://${value}${isBareHost ? '/' : ''}`;
  return URL.canParse(address, window.location.href) ? address : undefined;
}
