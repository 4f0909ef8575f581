/*
 * Holds example options and values for the selectors of places, states and positions.
 */
import type { SelectorSamples } from '../SelectorSample';

/**
 * A place is identified by its name, so one text serves as value and label.
 */
const toChoice = (value: string) => ({ value, label: value });

/**
 * The flag `isDefault` makes the United States the company's own country. The ids of the states
 * are their index plus 1, so '1,2' means Maine and New Jersey. The position '5' is 'Rigger'.
 */
export const samples: SelectorSamples = {
  Geographical: {
    label: 'Place',
    options: {
      Countries: [
        { ...toChoice('UNITED STATES'), isDefault: true },
        ...['AUSTRALIA', 'CANADA', 'CÔTE D’IVOIRE & CO'].map(toChoice),
      ],
      Regions: [
        { ...toChoice('ALL'), states: [] },
        { ...toChoice('NORTHEAST'), states: ['MAINE', 'NEW JERSEY'].map(toChoice) },
        { ...toChoice('WEST'), states: ['OREGON', 'WASHINGTON'].map(toChoice) },
      ],
    },
    filled: { countryName: 'UNITED STATES', region: 'NORTHEAST', stateName: 'MAINE' },
    odd: { countryName: 'united states ', region: 'WEST', stateName: 'MAINE' },
  },
  States: {
    label: 'States',
    options: {
      states: ['Maine', 'New Jersey', 'Oregon', 'Washington'].map((display_name, index) => ({
        id: index + 1,
        display_name,
      })),
    },
    filled: { states: '1,2' },
  },
  Position: {
    label: 'Position',
    options: {
      items: [
        { id: 4, label: 'Crane operator' },
        { id: 5, label: 'Rigger' },
        { id: 6, label: 'Shift lead' },
      ],
    },
    filled: { Position: '5' },
  },
};
