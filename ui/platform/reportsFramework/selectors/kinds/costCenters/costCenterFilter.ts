import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readText } from '../../parameterValues';

/* Selected cost centers are stored in two places: their ids in `displaySettings`, for all trees, and their
   names in a parameter for each tree. Both count the trees from 1. */

const IS_NAME = /Name_CostCenter_\d+$/;
/** Stored instead of a cost center tree's ids if none of its cost centers is selected. */
export const NOTHING = '0';

/** The parameters that contain the names of selected cost centers, one for each tree. */
export const listNameKeys = (parameters: SelectorParameters) =>
  Object.keys(parameters).filter((key) => IS_NAME.test(key) && readText(parameters[key]));

export const readSegments = ({ displaySettings }: SelectorParameters) =>
  readText(displaySettings).split('&').filter(Boolean);

/** Removes all selected cost centers, but keeps an entry for each tree. */
export const clearChoices = (parameters: SelectorParameters) => ({
  displaySettings: readSegments(parameters)
    .map((segment) => segment.replace(/(=String=).*/, `$1${NOTHING}`))
    .join('&'),
});
