import { unique } from '../../core/collections/listUtils';
import { readRecords, readText } from './parameterValues';
import type { EditedParameters } from './SelectorProps';

/** The errors of empty fields that the user hasn't been to. They count, but nothing is said about them yet. */
const listHidden = ({ errorsAsObjects, unvisited }: EditedParameters) =>
  readRecords<{ msg: string; type: string }>(errorsAsObjects).filter(({ type }) =>
    unvisited?.includes(type),
  );

export function getShownErrors(parameters: EditedParameters): string[] {
  const { errors } = parameters;
  const hidden = new Set(listHidden(parameters).map(({ msg }) => msg));
  return Array.isArray(errors)
    ? unique(errors.map(readText)).filter((error) => !hidden.has(error))
    : [];
}

/** Whether a parameter only lacks values that the user hasn't been asked for yet. */
export const isJustEmpty = (parameters: EditedParameters) => {
  const { length } = listHidden(parameters);
  return length > 0 && length === parameters.errorsAsObjects?.length;
};
