export const HEX_COLOR_LENGTH = 7;

/** What may stand in a field of a colour while one types. */
export const isHexStart = (text: string) => /^#?[\da-f]{0,6}$/i.test(text);

/** Puts the "#" in front that a typed text may lack. */
export const addHexMark = (text: string) => `#${text.replace(/^#/, '')}`.slice(0, HEX_COLOR_LENGTH);

/** Fills a typed colour up to six digits. Of three each counts twice. */
export function completeHexColor(text: string) {
  const color = addHexMark(text).toUpperCase();
  if (color.length === 4) return color.replace(/[\dA-F]/g, '$&$&');
  return color.padEnd(HEX_COLOR_LENGTH, '0');
}
