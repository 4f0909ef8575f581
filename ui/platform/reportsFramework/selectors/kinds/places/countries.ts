/*
 * Recognizes the two countries with special rules and finds the company's own country among a
 * selector's options.
 */
import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import type { SelectorChoice } from '../../../model/selectors/selectorTypes';
import { readRecords, readText } from '../../parameterValues';

/**
 * Spaces at the ends and case don't count: ' united states' becomes 'UNITED STATES'.
 */
const normalize = (country: unknown) => readText(country).trim().toUpperCase();

export const isUnitedStates = (country: unknown) =>
  normalize(country) === GEOGRAPHICAL_CONSTANTS.UNITED_STATES;
export const isAustralia = (country: unknown) =>
  normalize(country) === GEOGRAPHICAL_CONSTANTS.AUSTRALIA;

/** The company's own country. It decides which fields for places are visible or locked. */
export function getDefaultCountry(options?: Record<string, unknown> | null) {
  const countries = readRecords<SelectorChoice & { default?: boolean }>(options?.Countries);
  // Either flag marks the default. Without one the first country counts, and an empty list gives
  // undefined.
  return (countries.find((one) => one.default || one.isDefault) ?? countries[0])?.value;
}
