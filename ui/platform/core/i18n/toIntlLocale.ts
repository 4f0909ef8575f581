/** English for what the browser doesn't know; by itself it would take the device's language. */
export function toIntlLocale(code: string) {
  // The pseudo-locales; the first is Pashto to some browsers.
  if (code === 'ps-PS' || code === 'll-LL') return 'en-US';
  try {
    return Intl.DateTimeFormat.supportedLocalesOf(code.replace('_', '-'))[0] ?? 'en-US';
  } catch {
    return 'en-US';
  }
}
