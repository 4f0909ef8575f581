import type { Mask } from '../formControls/masks/Mask';

const LENGTH = 7;

/** Completes a typed colour to "#" and six digits, once the user leaves its field. */
export function completeHexColor(text: string) {
  const color = `#${text.replace(/^#/, '')}`.toUpperCase().slice(0, LENGTH);
  // In the short form with three digits, each one is doubled.
  if (color.length === 4) return color.replace(/[\dA-F]/g, '$&$&');
  return color.padEnd(LENGTH, '0');
}

/** Reads a stored colour, in upper or lower case, with or without "#". Empty if it isn't valid. */
export function readHexColor(text: string | null | undefined) {
  const color = text ? completeHexColor(text) : '';
  return /^#[\dA-F]{6}$/.test(color) ? color : '';
}

/** Accepts hexadecimal digits only, and adds the "#". */
export const hexColorMask: Mask = {
  edit({ text, start, end, inserted }) {
    const left = text.slice(0, start) + inserted;
    const whole = left + text.slice(end);
    const mark = whole === '' || whole.startsWith('#') ? '' : '#';
    const edited = (mark + whole).toUpperCase().slice(0, LENGTH);
    if (!/^(#[\dA-F]*)?$/.test(edited)) return null;
    return { text: edited, caret: Math.min(LENGTH, mark.length + left.length) };
  },
  complete: completeHexColor,
};
