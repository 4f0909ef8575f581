import { escapeHTML } from './escapeHTML';

/** Fills "{0}", "{1}" and so on with the values in their order. */
export function buildMessage(template: string | null | undefined, ...values: unknown[]) {
  return (template || '').replace(/\{(\d+)\}/g, (place, position) =>
    Number(position) < values.length ? String(values[position] ?? '') : place,
  );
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
