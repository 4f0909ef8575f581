import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readText } from '../../parameterValues';
import type { SelectorRows } from '../../SelectorRow';

const IS_NAME = /Name_CostCenter_\d+$/;

/** The parameters that name what is chosen, one for each tree. */
export const listNameKeys = (parameters: SelectorParameters) =>
  Object.keys(parameters).filter((key) => IS_NAME.test(key));

export const costCentersRows = {
  CostCenters: {
    editor: 'CostCenterListsSelector',
    counter: ({ costCenters }) => (readText(costCenters).trim() ? 1 : 0),
  },
  CostCenterFilter: {
    editor: 'CostCenterSelector',
    counter: (parameters) => (listNameKeys(parameters).length ? 1 : 0),
  },
  AdditionalCostTree: { editor: 'AdditionalCostTreeSelector' },
} satisfies SelectorRows;
