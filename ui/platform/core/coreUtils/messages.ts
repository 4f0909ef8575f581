import { escapeHTML } from '../dom/domUtils';

export { capitalize as makeFirstLetterCap } from '../text/stringUtils';

/** Fills "{0}", "{1}" and so on with the values in their order. */
export function buildMessage(template: string | null | undefined, ...values: unknown[]) {
  return (template || '').replace(/\{(\d+)\}/g, (place, position) =>
    Number(position) < values.length ? String(values[position] ?? '') : place,
  );
}

/** Escapes a text so that a regular expression matches it literally. */
export function sanitizeForRegExp(text: string) {
  return text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
}

const LOCAL_PART = /[^\s@"(),:;<>[\\\]]+/;
const DOMAIN_LABEL = /[\p{L}\d](?:[\p{L}\d-]{0,61}[\p{L}\d])?/u;
const ADDRESS = new RegExp(
  `^${LOCAL_PART.source}@(?:${DOMAIN_LABEL.source}\\.)+(?!\\d+$)${DOMAIN_LABEL.source}$`,
  'u',
);

/** The check of e-mail fields; it takes what people write, letters of any script included. */
export function isEmailCorrect(text: string | null | undefined) {
  return ADDRESS.test(text ?? '');
}

/** The plain text of a headline that may hold markup. */
export function parseText(headline: string | null | undefined) {
  return escapeHTML(headline ?? '').trim();
}

interface Employer {
  name?: string;
  display_name?: string;
}

/** The employee's name, followed by the employer in parentheses when one is given. */
export function getEmployeeDisplayName({
  fullName = '',
  ein,
}: {
  fullName?: string;
  ein?: string | Employer | null;
}) {
  const employer = typeof ein === 'object' ? (ein?.display_name ?? ein?.name) : ein;
  return employer ? `${fullName} (${employer})` : fullName;
}
