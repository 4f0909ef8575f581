const NAMES =
  'MobileTicket|mobile_ticket|mobileToken|TouchIdToken|ActiveSessionId|psid|asid|sid|sft|X-XSRF-TOKEN|XSRF-TOKEN|google_access_token';

/**
 * Finds a secret's name, the sign after it ("=", ":", or their encoded forms) and its value. The name may
 * follow an encoded character, whose last digit can be a letter.
 */
const SECRET = new RegExp(
  `(?<!(?<!%[0-9a-f])[a-z_])((?:${NAMES})\\\\*["']?\\s*(?:=|:|%3D|%3A)\\s*(?:\\\\*["']|%22)?)(?:(?!%2[26])[^\\s&#"'\\\\,;(){}<>])+`,
  'gi',
);

/** Hides the values of tickets, tokens and session ids in a text that will be logged. */
export function maskSecrets(text: string) {
  return text.replace(SECRET, '$1***');
}

const SECRET_PARAMETER = new RegExp(`^(?:${NAMES})=`, 'i');

/** Removes session ids and tokens from an address that will be shared with others. */
export function removeSecrets(address: string) {
  return address.replace(/(?<=^[^?#]*)\?[^#]*/, (query) => {
    const others = query
      .slice(1)
      .split('&')
      .filter((parameter) => !SECRET_PARAMETER.test(parameter));
    return others.length > 0 ? `?${others.join('&')}` : '';
  });
}
