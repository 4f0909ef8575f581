import type { EditedText } from './Mask';

export type DayHalf = 'am' | 'pm';

export interface TypedTime {
  hours: number;
  minutes: number;
  /** Whether the time is "am" or "pm". Missing for a time on a 24-hour clock. */
  half?: DayHalf;
}

/** Converts a time to a value such as "13:30". The end of a day becomes "00:00". */
export function toTimeValue({ hours, minutes, half }: TypedTime) {
  const isOfHalf = half && hours > 0 && hours <= 12;
  const hour = isOfHalf ? (hours % 12) + (half === 'pm' ? 12 : 0) : hours % 24;
  return [hour, minutes].map((part) => String(part).padStart(2, '0')).join(':');
}

export const getDayHalf = (value: string): DayHalf => (value >= '12' ? 'pm' : 'am');

/** The same time with "am" and "pm" swapped. */
export function turnDayHalf(value: string) {
  const [hours, minutes] = value.split(':').map(Number);
  return toTimeValue({ hours: (hours ?? 0) + 12, minutes: minutes ?? 0 });
}

/** Reads a letter as "am" or "pm". */
export function readDayHalf(letter?: string): DayHalf | undefined {
  if (!letter) return undefined;
  return letter.toLowerCase() === 'p' ? 'pm' : 'am';
}

/** Matches beginnings of times, such as "9", "9:3" and "24:00", and decimal hours. "am" may follow. */
const TIME = /^(([01]?\d|2[0-3])(:[0-5]?\d?|[.,]\d?\d?)?|24(:0?0?)?)( ?[ap]m?)?$/i;
export const isTypedTime = (text: string) => TIME.test(text);

/** Minutes can't begin with 6 or more, so such a digit gets a leading 0. */
export const fillMinutes = (minutes: string) => (/^[6-9]$/.test(minutes) ? `0${minutes}` : minutes);

/** Hours and minutes as they are typed; null when there is no such time. */
export function joinTime(hours: string, minutes: string) {
  const text = `${hours}:${fillMinutes(minutes)}`;
  return isTypedTime(text) ? text : null;
}

/**
 * A digit that is typed inside a time is inserted if there is space, and replaces the next digit if not.
 * Where it can't be the first of two digits, it gets a leading 0.
 */
export function typeInside(
  { text, caret }: EditedText,
  digit: string,
  isRight = isTypedTime,
): EditedText | null {
  const next = text[caret] === ':' ? caret + 1 : caret;
  const options = [
    { start: caret, end: caret, piece: digit },
    { start: next, end: next + 1, piece: digit },
    { start: next, end: next + 2, piece: `0${digit}` },
  ];
  for (const { start, end, piece } of options) {
    const edited = text.slice(0, start) + piece + text.slice(end);
    if (isRight(edited)) return { text: edited, caret: start + piece.length };
  }
  return null;
}
