/** Markup whose values are escaped already. */
export class Html {
  constructor(readonly text: string) {}
}

type Value = Html | Html[] | string | number | false | undefined;

/** Writes markup; every value in it is escaped, unless it is markup itself. */
export function html(parts: TemplateStringsArray, ...values: Value[]) {
  return new Html(parts.reduce((text, part, index) => text + toMarkup(values[index - 1]) + part));
}

function toMarkup(value: Value): string {
  if (value instanceof Html) return value.text;
  if (Array.isArray(value)) return value.map((item) => item.text).join('');
  if (value === undefined || value === false) return '';
  return String(value).replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
}
