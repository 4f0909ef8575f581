import { escapeText } from '../../core/text/escapeText';

type Value = string | number | null | undefined;

/** One element with its attributes in their order; those without a value are written empty. */
export function toMarkup(tag: string, attributes: Record<string, Value>, text?: string) {
  const written = Object.entries(attributes)
    .map(([name, value]) => ` ${name}="${escapeText(value)}"`)
    .join('');
  return text === undefined && tag === 'img'
    ? `<${tag}${written}>`
    : `<${tag}${written}>${escapeText(text)}</${tag}>`;
}
