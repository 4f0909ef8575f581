import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import type { SelectorRows } from '../../SelectorRow';

export const placesRows = {
  [GEOGRAPHICAL_CONSTANTS.GEOGRAPHICAL_SELECTOR_TYPE]: { editor: 'GeographicalSelector' },
  States: { editor: 'StateSelector' },
  Position: { editor: 'PositionsListSelector' },
} satisfies SelectorRows;
