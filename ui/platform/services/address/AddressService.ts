import { AnswerCache } from '../AnswerCache';
import { DataService } from '../DataService';
import { encodeQuery } from '../encodeQuery';
import { getLayout, getMaxLengths, getZipSettings } from './addressLayouts';
import {
  type CitiesAndStates,
  CitiesStatesTransformer,
  type StateRecord,
  type ZipAnswer,
} from './CitiesStatesTransformer';
import { listCountries } from './countries';
import { listStates } from './states';
import type { AddressRecord } from './withCountry';

export { ADDRESS_FIELD_KEY, type AddressFieldEntry } from './addressLayouts';
export type { AddressOption } from './states';
export { getDefaultCountry as getDefaultAddressCountry } from './withCountry';

type Country = string | null | undefined;

/** The format of addresses in each country, and the cities and states that belong to a zip code. */
class AddressServiceClass extends DataService {
  private readonly zips = new AnswerCache<CitiesAndStates>();

  get Countries() {
    return listCountries();
  }

  getCountryStates(country: Country) {
    return country ? listStates(country) : null;
  }

  getCountryProvincies(country: Country) {
    return this.getCountryStates(country);
  }

  getZip(country: Country) {
    return country ? getZipSettings(country) : null;
  }

  getFieldsMaxLength(country: Country) {
    return country ? getMaxLengths(country) : null;
  }

  /** The fields of an address, in the order that is common in the country. */
  getAddressFieldSettings(country: Country) {
    return country ? getLayout(country) : [];
  }

  /** Finds the cities and states of a US zip code. Runs while the user types, so errors aren't shown. */
  getStatesAndCitiesByZip(zip: string) {
    const options = { isBackground: true };
    return this.zips.read(zip, async () =>
      CitiesStatesTransformer.getCitiesAndStates(
        await this.read<ZipAnswer>('/ui/lookup/usa-cities', encodeQuery({ zip }), {}, options),
      ),
    );
  }

  /** Loads the options for the state of an address. If the request fails, the list is empty. */
  async fetchStatesForDropdown() {
    try {
      const { items } = await this.read<{ items?: StateRecord[] }>('/ui/lookup/states');
      return CitiesStatesTransformer.transformStates(items);
    } catch (error) {
      console.error('Error fetching states:', error);
      return [];
    }
  }

  /** Loads the address in the form that the postal service recommends. */
  getRecommendAddress(address: AddressRecord) {
    return this.post('/ui/addresses/recommend', address, undefined, { isRead: true });
  }
}

export const AddressService = new AddressServiceClass();
