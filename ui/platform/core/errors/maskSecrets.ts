const NAMES =
  'MobileTicket|mobile_ticket|mobileToken|TouchIdToken|ActiveSessionId|psid|asid|sid|sft|X-XSRF-TOKEN|XSRF-TOKEN';

/**
 * A name, the sign after it ("=", ":", or their encoded forms) and the value. The name may follow an
 * encoded character, whose last digit can be a letter.
 */
const SECRET = new RegExp(
  `(?<!(?<!%[0-9a-f])[a-z_])((?:${NAMES})\\\\*["']?\\s*(?:=|:|%3D|%3A)\\s*(?:\\\\*["']|%22)?)(?:(?!%2[26])[^\\s&#"'\\\\,;(){}<>])+`,
  'gi',
);

/** Hides the values of tickets, tokens and session ids in a text that will be logged. */
export function maskSecrets(text: string) {
  return text.replace(SECRET, '$1***');
}
