/** Decodes UTF-8, single-byte ("%E9") and "%u0107" escapes; a bare percent sign stays. */
export function decodePercent(text: string) {
  return text.replace(/%u([0-9a-f]{4})|(?:%[0-9a-f]{2})+/gi, (escapes, unit?: string) => {
    if (unit) return String.fromCharCode(Number.parseInt(unit, 16));
    try {
      return decodeURIComponent(escapes);
    } catch {
      return escapes.replace(/%(..)/g, (_, byte) => String.fromCharCode(Number.parseInt(byte, 16)));
    }
  });
}
