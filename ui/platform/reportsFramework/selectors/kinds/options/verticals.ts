/*
 * Turns the stored industry and branch, together with the service's list, into values and options
 * that the editor and the pill share.
 */
import { localize } from '@tovu/i18n';
import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import type { SelectorChoice, SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readRecords, readText } from '../../parameterValues';
import './texts';

interface Vertical extends SelectorChoice {
  subverticals?: SelectorChoice[] | null;
}

const { ALL_VALUE } = GEOGRAPHICAL_CONSTANTS;

/**
 * Label and value stand in for each other: `{ value: 'Retail' }` becomes an option with "Retail"
 * as both.
 */
const toOption = ({ label, value }: SelectorChoice) => ({
  label: label || value || '',
  value: value || label || '',
});

/** The selected industry ("vertical") and its branch ("subvertical"), with the options for both fields. */
export function readVerticals(
  { Verticals }: Record<string, unknown>,
  parameters: SelectorParameters,
) {
  const all = { label: localize('core.allDisplay'), value: ALL_VALUE };
  const verticals = readRecords<Vertical>(Verticals);
  const vertical = readText(parameters.vertical) || ALL_VALUE;
  // Entries are compared after `toOption`, so one that has only a label can be found too. Without
  // a match, `ALL_VALUE` is the only branch on offer.
  const chosen = verticals.find((entry) => toOption(entry).value === vertical);
  return {
    vertical,
    subvertical: readText(parameters.subvertical) || ALL_VALUE,
    verticalOptions: [all, ...verticals.map(toOption)],
    subverticalOptions: [all, ...readRecords<SelectorChoice>(chosen?.subverticals).map(toOption)],
  };
}
