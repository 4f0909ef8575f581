/** The locale for `Intl`: English where the browser doesn't know it, and would use the device's language. */
export function toIntlLocale(code: string) {
  // Uses English for the pseudo-locales of tests, since some browsers take the first for Pashto.
  if (code === 'ps-PS' || code === 'll-LL') return 'en-US';
  try {
    return Intl.DateTimeFormat.supportedLocalesOf(code.replace('_', '-'))[0] ?? 'en-US';
  } catch {
    return 'en-US';
  }
}
