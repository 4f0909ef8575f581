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

/** Converts the service's cities and states to options. */
export const CitiesStatesTransformer = {
  /** Returns each city and each state only once. */
  getCitiesAndStates({ items }: ZipAnswer): CitiesAndStates {
    const found = readRecords(items);
    return {
      cities: toOptions(found.map(({ display_name }) => ({ id: display_name, display_name }))),
      states: toOptions(found.map(({ state }) => state ?? {})),
    };
  },

  /** Sorts the states by name, with an empty option at the top. */
  transformStates(states: unknown): AddressOption[] {
    const options = Array.isArray(states) ? toOptions(states as StateRecord[]) : [];
    const named = options.filter(({ label }) => label);
    return [{ value: '', label: '' }, ...named.sort((a, b) => compareTexts(a.label, b.label))];
  },
};

/** Records without a value are omitted, since the user couldn't select them. */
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
