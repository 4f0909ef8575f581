export function isNumber(value: unknown): value is number {
  return Number.isFinite(value);
}

/** Whether a value reads as a whole number without leading zeros. */
export function isInteger(value: unknown) {
  return /^(0|[+-]?[1-9]\d*)$/.test(String(value));
}

/** Whether a text is a number in plain notation, with "." as its decimal point. */
export function isNumericText(text: string) {
  return /^[+-]?(\d+\.?\d*|\.\d+)$/.test(text);
}

/** Writes a number with `least` to `most` decimals; zeros beyond `least` are dropped. */
export function toFixed(value: number, least: number, most = least) {
  const text = roundToText(value, most);
  if (most <= least) return text;
  const end = text.length - (most - least);
  const dropped = /0*$/.exec(text.slice(end))?.[0].length ?? 0;
  return text.slice(0, text.length - dropped).replace(/\.$/, '');
}

/** The number's digits without an exponent. */
export function toPlainText(value: number | string) {
  const text = String(value);
  if (typeof value === 'string' || !text.includes('e')) return text;
  return value.toLocaleString('en-US', { useGrouping: false, maximumFractionDigits: 20 });
}

/** Rounds by the decimal digits, halves away from zero: 1.005 gives 1.01, though it is stored as less. */
export function roundToText(value: number, digits: number) {
  if (!isNumber(value)) return String(value);
  const text = toPlainText(Math.abs(value));
  const sign = value < 0 ? '-' : '';
  const point = text.indexOf('.');
  const whole = point < 0 ? text : text.slice(0, point);
  const fraction = point < 0 ? '' : text.slice(point + 1);
  if (fraction.length <= digits) {
    return digits ? `${sign}${whole}.${fraction.padEnd(digits, '0')}` : sign + whole;
  }
  let kept = whole + fraction.slice(0, digits);
  if ((fraction[digits] ?? '') >= '5') kept = String(BigInt(kept) + 1n).padStart(kept.length, '0');
  const split = kept.length - digits;
  return digits ? `${sign}${kept.slice(0, split)}.${kept.slice(split)}` : sign + kept;
}

/** Puts the separator between every three digits, counted from the right. */
export function groupDigits(digits: string, separator = '') {
  if (!separator) return digits;
  const start = /\d/.exec(digits)?.index ?? 0;
  let end = digits.length;
  let grouped = '';
  while (end - start > 3) {
    grouped = separator + digits.slice(end - 3, end) + grouped;
    end -= 3;
  }
  return digits.slice(0, end) + grouped;
}
