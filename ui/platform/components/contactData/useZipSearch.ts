import { useEffect, useState } from 'react';
import { newestOnly } from '../../core/async/newestOnly';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { type AddressOption, AddressService } from '../../services/address/AddressService';
import type { CitiesAndStates } from '../../services/address/CitiesStatesTransformer';
import type { AddressRecord } from '../../services/address/withCountry';
import { withOption } from './withOption';

interface ZipSearchOptions {
  address: AddressRecord;
  /**
   * Whether the address is still as the parent component passed it, unchanged by the user. The state and city
   * found for the zip code then fill in only empty fields.
   */
  isOwners: boolean;
  isEnabled: boolean;
  /** Returns the current address, which the user may have changed while the zip code was looked up. */
  getNewest: () => AddressRecord;
  fill: (found: AddressRecord, isOwners: boolean) => void;
}

const NOTHING: Found = { zip: '' };

interface Found {
  zip: string;
  cities?: readonly AddressOption[];
  states?: readonly AddressOption[];
}

/** Looks up the states and cities of a zip code in the United States, and fills in what is certain. */
export function useZipSearch({ address, isOwners, isEnabled, getNewest, fill }: ZipSearchOptions) {
  // Takes the first five digits: the others only identify the street. A zip code may be a number.
  const wanted =
    isEnabled && address.country === 'USA' ? String(address.zip ?? '').slice(0, 5) : '';
  const zip = wanted.length === 5 ? wanted : '';
  const [found, setFound] = useState(NOTHING);
  const [newest] = useState(newestOnly);

  const search = useEvent(async () => {
    const answer = (await newest(AddressService.getStatesAndCitiesByZip(zip)))?.answer;
    // Changes nothing if the service knows no cities for the zip code.
    if (!answer?.cities.length) return;
    const current = getNewest();
    const changes = findChanges(current, { ...answer, asked: address, isOwners });
    if (Object.keys(changes).length) fill(changes, isOwners);
    const { state, city } = { ...current, ...changes };
    setFound({
      zip,
      cities: withOption(answer.cities, city),
      states: withOption(answer.states, state, AddressService.getCountryStates('USA')),
    });
  });
  useEffect(() => {
    // Ignores failures, since the user can fill in the fields without this search.
    if (zip) search().catch(() => {});
    return newest.cancel;
  }, [zip, search, newest]);
  return found.zip === zip ? found : NOTHING;
}

interface Answer extends CitiesAndStates {
  /** The address at the time when the search for its zip code began. */
  asked: AddressRecord;
  isOwners: boolean;
}

function findChanges(
  address: AddressRecord,
  { asked, states, cities, isOwners }: Answer,
): AddressRecord {
  const changes = Object.entries({ state: states, city: cities }).flatMap(([key, options]) => {
    const value = address[key] ?? '';
    const isTypedSince = value !== (asked[key] ?? '');
    if (!options.length || isTypedSince || (isOwners && value)) return [];
    const isPossible = options.some((option) => option.value === value);
    const next = options.length === 1 ? options[0]?.value : isPossible ? value : '';
    return next === value ? [] : [[key, next]];
  });
  return Object.fromEntries(changes);
}
