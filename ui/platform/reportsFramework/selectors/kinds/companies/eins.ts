import { readIds, readRecords, readText } from '../../parameterValues';
import type { PillSource } from '../../SelectorRow';

/** An employer that the user can select. */
export interface EINItem {
  id?: unknown;
  label?: string;
}

/** The employers whose checkboxes are selected, in the order of the checkboxes. */
export function listTicked({ options, parameters }: Pick<PillSource, 'options' | 'parameters'>) {
  const ids = new Set(readIds(parameters.Prm));
  return readRecords<EINItem>(options.items).filter(({ id }) => ids.has(readText(id)));
}
