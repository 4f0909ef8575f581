import type { Mask } from '../formControls/masks/Mask';

const LENGTH = 7;

/** "#" and six digits, which a colour has when its field is left. */
export function completeHexColor(text: string) {
  const color = `#${text.replace(/^#/, '')}`.toUpperCase().slice(0, LENGTH);
  // Of three digits each counts twice.
  if (color.length === 4) return color.replace(/[\dA-F]/g, '$&$&');
  return color.padEnd(LENGTH, '0');
}

/** A colour as its owner stores it, in any case or without "#"; empty when it is none. */
export function readHexColor(text: string | null | undefined) {
  const color = text ? completeHexColor(text) : '';
  return /^#[\dA-F]{6}$/.test(color) ? color : '';
}

/** Takes the digits of a colour, and puts the "#" before them. */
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
