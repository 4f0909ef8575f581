import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readText } from '../../parameterValues';

/*
 * What is chosen stands in two places: the ids of all trees in one text, and the names beside it. Trees
 * are counted from 1 there.
 */

const IS_NAME = /Name_CostCenter_\d+$/;
/** In place of ids. */
export const NOTHING = '0';

/** The parameters that name what is chosen, one for each tree. */
export const listNameKeys = (parameters: SelectorParameters) =>
  Object.keys(parameters).filter((key) => IS_NAME.test(key) && readText(parameters[key]));

export const readSegments = ({ displaySettings }: SelectorParameters) =>
  readText(displaySettings).split('&').filter(Boolean);

/** Keeps every tree, with nothing chosen. */
export const clearChoices = (parameters: SelectorParameters) => ({
  displaySettings: readSegments(parameters)
    .map((segment) => segment.replace(/(=String=).*/, `$1${NOTHING}`))
    .join('&'),
});
