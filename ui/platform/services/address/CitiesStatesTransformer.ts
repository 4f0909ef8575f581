import { unique } from '../../core/collections/listUtils';
import { readRecords } from '../../core/collections/readRecords';
import { compareTexts } from '../../core/text/compareTexts';
import type { AddressOption } from './states';

export interface StateRecord {
  id?: string | null;
  display_name?: string | null;
}

export interface ZipAnswer {
  items?: { display_name: string; state?: StateRecord | null }[] | null;
}

export interface CitiesAndStates {
  cities: AddressOption[];
  states: AddressOption[];
}

/** Makes options of the service's cities and states. */
export const CitiesStatesTransformer = {
  /** A city that lies in two states, or a state with two cities, comes once. */
  getCitiesAndStates({ items }: ZipAnswer): CitiesAndStates {
    const found = readRecords(items);
    return {
      cities: toOptions(found.map(({ display_name }) => ({ id: display_name, display_name }))),
      states: toOptions(found.map(({ state }) => state ?? {})),
    };
  },

  /** By name, behind an empty option. */
  transformStates(states: unknown): AddressOption[] {
    const options = Array.isArray(states) ? toOptions(states as StateRecord[]) : [];
    const named = options.filter(({ label }) => label);
    return [{ value: '', label: '' }, ...named.sort((a, b) => compareTexts(a.label, b.label))];
  },
};

/** What has no value can't be chosen. */
function toOptions(records: StateRecord[]): AddressOption[] {
  const options = readRecords(records).map(({ id, display_name }) => ({
    value: id ?? '',
    label: display_name ?? '',
  }));
  return unique(
    options.filter(({ value }) => value),
    ({ value }) => value,
  );
}
