import { localize } from '@tovu/i18n';
import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import { readText } from '../../parameterValues';
import './texts';

const { ALL_VALUE } = GEOGRAPHICAL_CONSTANTS;

export const isEverywhere = (place: unknown) =>
  ['', ALL_VALUE].includes(readText(place).trim().toUpperCase());

/** The name of a country, region or state in a report's filters, or "All" if none is selected. */
export const nameOfPlace = (place: unknown) =>
  isEverywhere(place) ? localize('core.allDisplay') : readText(place);
