import { escapeText } from '../../core/text/escapeText';

type Value = string | number | null | undefined;

/** The markup of an element with its attributes in the given order. A missing value is written as "". */
export function toMarkup(tag: string, attributes: Record<string, Value>, text?: string) {
  const written = Object.entries(attributes)
    .map(([name, value]) => ` ${name}="${escapeText(value)}"`)
    .join('');
  return text === undefined && tag === 'img'
    ? `<${tag}${written}>`
    : `<${tag}${written}>${escapeText(text)}</${tag}>`;
}
