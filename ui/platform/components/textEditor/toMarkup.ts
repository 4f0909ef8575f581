const ESCAPES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** A text as it stands in markup, where nothing in it counts as markup. */
export const escapeText = (text: string) =>
  text.replaceAll(/[&<>"']/g, (character) => ESCAPES[character] ?? '');

type Value = string | number | null | undefined;

/** One element with its attributes in their order; those without a value are written empty. */
export function toMarkup(tag: string, attributes: Record<string, Value>, text?: string) {
  const written = Object.entries(attributes)
    .map(([name, value]) => ` ${name}="${escapeText(String(value ?? ''))}"`)
    .join('');
  return text === undefined && tag === 'img'
    ? `<${tag}${written}>`
    : `<${tag}${written}>${escapeText(text ?? '')}</${tag}>`;
}
