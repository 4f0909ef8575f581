/** An address by field key. */
export type AddressRecord = { country?: string } & Record<string, string | null | undefined>;

/** The country of an address that has none. */
export const getDefaultCountry = () => 'USA';

/** An address as editors show it. */
export const withCountry = (address: AddressRecord | null | undefined): AddressRecord =>
  address?.country ? address : { ...address, country: getDefaultCountry() };
