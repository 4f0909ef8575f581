import { localize } from '@tovu/i18n';
import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import { readText } from '../../parameterValues';
import './texts';

const { ALL_VALUE } = GEOGRAPHICAL_CONSTANTS;

export const isEverywhere = (place: unknown) =>
  ['', ALL_VALUE].includes(readText(place).trim().toUpperCase());

/** The name of a country, region or state, as shown in the pill and the fields. */
export const nameOfPlace = (place: unknown) =>
  isEverywhere(place) ? localize('core.allDisplay') : readText(place);
