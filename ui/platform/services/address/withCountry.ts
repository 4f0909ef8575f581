/** The fields of an address by key. */
export type AddressRecord = { country?: string } & Record<string, string | null | undefined>;

export const getDefaultCountry = () => 'USA';

/** Adds the default country to an address without a country. */
export const withCountry = (address: AddressRecord | null | undefined): AddressRecord =>
  address?.country ? address : { ...address, country: getDefaultCountry() };
