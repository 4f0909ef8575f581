import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import type { SelectorChoice } from '../../../model/selectors/selectorTypes';
import { readRecords, readText } from '../../parameterValues';
import { isAustralia, isUnitedStates } from './countries';
import { isEverywhere, nameOfPlace } from './regions';

const { ALL_VALUE } = GEOGRAPHICAL_CONSTANTS;

/** The regions of a country with their states, as the service returns them. */
export type Regions = readonly (SelectorChoice & { states?: readonly SelectorChoice[] | null })[];

/** The options of a field: one for all places, those from the service, and a selected one they lack. */
export function listPlaces(choices: unknown, chosen: string) {
  const values = readRecords<SelectorChoice>(choices).map(({ value }) => readText(value));
  const places = new Set([ALL_VALUE, ...values, chosen]);
  return [...places].map((value) => ({ value, label: nameOfPlace(value) }));
}

/** The states of a region. For all regions, only the states that the service lists for "all". */
export const listStates = (regions: Regions, region: string) =>
  regions
    .filter(({ value }) =>
      isEverywhere(region) ? isEverywhere(value) : readText(value) === region,
    )
    .flatMap(({ states }) => states ?? []);

interface Places {
  country: unknown;
  defaultCountry: unknown;
}

/** Which of the fields for region and state are visible or locked, given the company's own country. */
export function getPlaceFields({ country, defaultCountry }: Places) {
  const isAbroad = isUnitedStates(defaultCountry) && !isUnitedStates(country);
  return {
    hasRegion: !isAustralia(defaultCountry),
    isRegionLocked: isAbroad,
    hasState: !isAbroad,
    isStateLocked: isAustralia(defaultCountry) && !isAustralia(country),
  };
}

/**
 * Whether to load the selected country's regions. A US company can't select any in Australia, and an
 * Australian company can't select any in the US.
 */
export const hasRegions = ({ country, defaultCountry }: Places) =>
  !isEverywhere(country) &&
  !(isUnitedStates(defaultCountry) && isAustralia(country)) &&
  !(isAustralia(defaultCountry) && isUnitedStates(country));
