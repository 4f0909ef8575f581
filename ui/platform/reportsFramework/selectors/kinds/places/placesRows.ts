/*
 * Describes how the selectors for places, states and positions appear as pills, and names the
 * editor that each one opens. The pill for places depends on the company's own country, while the
 * other two are built by shared helpers from the stored parameter.
 */
import { localize } from '@tovu/i18n';
import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import { readRecords, readText } from '../../parameterValues';
import { choicePill, listPill } from '../../pills/pillShapes';
import type { PillRow, SelectorRows } from '../../SelectorRow';
import { getDefaultCountry, isAustralia, isUnitedStates } from './countries';
import { nameOfPlace } from './regions';
import './texts';

/** The selected country, region and state. The last two only count within the company's own country. */
const placePill: PillRow = {
  isBgControlledByPill: true,
  getWords({ options, parameters: { country, region, state } }) {
    const own = getDefaultCountry(options);
    // Only a US company that selects the United States gets a region. An Australian company at
    // home gets country and state, and all others see just the country.
    const isInStates = isUnitedStates(own) && isUnitedStates(country);
    const isAtHome = isInStates || (isAustralia(own) && isAustralia(country));
    // Parts that don't apply are false at first and are filtered out at the end, which keeps the
    // order country, region, state.
    return [
      {
        label: localize('core.country'),
        value: nameOfPlace(country),
        icon: 'icon-location',
        trackingId: 'country-selector-pill',
      },
      isInStates && {
        label: localize('core.region'),
        value: nameOfPlace(region),
        trackingId: 'region-selector-pill',
      },
      isAtHome && {
        label: localize('core.state'),
        value: nameOfPlace(state),
        trackingId: 'state-selector-pill',
      },
    ].filter((words) => words !== false);
  },
};

export const placesRows = {
  [GEOGRAPHICAL_CONSTANTS.GEOGRAPHICAL_SELECTOR_TYPE]: {
    editor: 'GeographicalSelector',
    pill: placePill,
  },
  States: {
    editor: 'StateSelector',
    pill: listPill({
      parameter: 'states',
      allText: () => localize('reports.allStates'),
      chosenText: (count) => localize('reports.nStatesSelected', [count]),
    }),
  },
  Position: {
    editor: 'PositionsListSelector',
    isUnset: ({ Position }) => !readText(Position),
    pill: choicePill({
      // Ids are compared as text because the options can hold the number 5 while the parameter
      // holds '5'. With no id, or one that isn't in the list, there is no label.
      findLabel({ options, parameters }) {
        const id = readText(parameters.Position);
        const items = readRecords<{ id?: unknown; label?: string }>(options.items);
        return id ? items.find((item) => readText(item.id) === id)?.label : undefined;
      },
    }),
  },
} satisfies SelectorRows;
