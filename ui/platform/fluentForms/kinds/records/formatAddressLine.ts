/*
 * Joins the filled parts of an address into one line, and gives an empty string if there is no
 * address.
 */
import type { AddressRecord } from '../../../services/address/withCountry';

/**
 * Parts within a group are separated by a space, the groups by a comma.
 */
const GROUPS = [
  ['address_line_1', 'address_line_2', 'address_line_3', 'city'],
  ['state', 'zip', 'country', 'number', 'number_addition'],
];

/** An address to read, in one line. */
export const formatAddressLine = (address: AddressRecord | null | undefined) =>
  GROUPS.map((keys) => keys.flatMap((key) => address?.[key] || []).join(' '))
    .filter(Boolean)
    .join(', ');
