import { SELECTOR_VALIDATION_KEYS } from '../model/selectors/selectorsTransform';
import type { SelectorParameters } from '../model/selectors/selectorTypes';

/**
 * Whether an editor reports only values that are known. Many editors do so when they mount, which must
 * neither run the report nor mark its view as changed. Values are compared as texts, since a view returns
 * them like that.
 */
export function reportsNothingNew(
  known: SelectorParameters | null | undefined,
  reported: SelectorParameters | null | undefined,
) {
  const names = new Set([...Object.keys(known ?? {}), ...Object.keys(reported ?? {})]);
  return [...names].every((name) => toText(name, known?.[name]) === toText(name, reported?.[name]));
}

/** Makes a parameter comparable: missing, null and empty values result in the same text. */
function toText(name: string, value: unknown) {
  if (value === undefined || value === null) return '';
  if (value === false && SELECTOR_VALIDATION_KEYS.includes(name)) return '';
  if (Array.isArray(value) && !value.length) return '';
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}
