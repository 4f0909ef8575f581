import { SELECTOR_VALIDATION_KEYS } from '../model/selectors/selectorsTransform';
import type { SelectorParameters } from '../model/selectors/selectorTypes';

/**
 * Whether an editor tells what is known. Many do so as they appear, which must neither run a report nor
 * mark its view as changed. Values are compared as texts, since that is how a view gives them back.
 */
export function reportsNothingNew(
  known: SelectorParameters | null | undefined,
  reported: SelectorParameters | null | undefined,
) {
  const names = new Set([...Object.keys(known ?? {}), ...Object.keys(reported ?? {})]);
  return [...names].every((name) => toText(name, known?.[name]) === toText(name, reported?.[name]));
}

/** What is absent, null or empty is the same, and so is "no error". */
function toText(name: string, value: unknown) {
  if (value === undefined || value === null) return '';
  if (value === false && SELECTOR_VALIDATION_KEYS.includes(name)) return '';
  if (Array.isArray(value) && !value.length) return '';
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}
