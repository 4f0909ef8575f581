/*
 * Hands the labels for the parts of an address to `addTexts` under the `address` key, and derives
 * the type of the label keys from the same object.
 */
import { addTexts } from '../../core/i18n/addTexts';

const address = {
  apartment: 'Apartment, suite or unit',
  area: 'Area, street or village',
  city: 'City',
  county: 'County',
  federalState: 'Federal state',
  flat: 'Flat, house number or building',
  houseNumber: 'House number',
  houseNumberAddition: 'Addition',
  landmark: 'Landmark',
  line1: 'Address line 1',
  line2: 'Address line 2',
  line3: 'Address line 3',
  numberAndStreet: 'Number and street',
  pinCode: 'PIN code',
  postalCode: 'Postal code',
  postcode: 'Postcode',
  province: 'Province',
  provinceOrTerritory: 'Province or territory',
  region: 'Region',
  state: 'State',
  stateOrRegion: 'State or region',
  stateOrTerritory: 'State or territory',
  street: 'Street',
  streetAddress: 'Street address',
  suburb: 'Suburb or town',
  supplement: 'Floor, building or other details',
  town: 'Town or city',
  zipCode: 'ZIP code',
};
/**
 * Derived from the object, so adding, renaming or removing a label changes which keys the compiler
 * accepts.
 */
export type AddressText = keyof typeof address;

export const texts = addTexts({ address });
