import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import type { SelectorChoice } from '../../../model/selectors/selectorTypes';
import { readRecords, readText } from '../../parameterValues';
import { isAustralia, isUnitedStates } from './countries';
import { isEverywhere, nameOfPlace } from './regions';

const { ALL_VALUE } = GEOGRAPHICAL_CONSTANTS;

/** The regions of a country with their states, as the service has them. */
export type Regions = readonly (SelectorChoice & { states?: readonly SelectorChoice[] | null })[];

/** The entries of a field: everywhere, those of the service, and the chosen one, if it is none of them. */
export function listPlaces(choices: unknown, chosen: string) {
  const values = readRecords<SelectorChoice>(choices).map(({ value }) => readText(value));
  const places = new Set([ALL_VALUE, ...values, chosen]);
  return [...places].map((value) => ({ value, label: nameOfPlace(value) }));
}

/** Those of the region. "All" has only what the service files under it. */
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

/** Which fields there are, and which are locked: both hang on the company's own country. */
export function getPlaceFields({ country, defaultCountry }: Places) {
  const isAbroad = isUnitedStates(defaultCountry) && !isUnitedStates(country);
  return {
    hasRegion: !isAustralia(defaultCountry),
    isRegionLocked: isAbroad,
    hasState: !isAbroad,
    isStateLocked: isAustralia(defaultCountry) && !isAustralia(country),
  };
}

/** Between these two countries there is nothing to compare. */
export const hasRegions = ({ country, defaultCountry }: Places) =>
  !isEverywhere(country) &&
  !(isUnitedStates(defaultCountry) && isAustralia(country)) &&
  !(isAustralia(defaultCountry) && isUnitedStates(country));
