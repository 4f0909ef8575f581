import { readIds, readRecords, readText } from '../../parameterValues';
import type { PillSource } from '../../SelectorRow';

/** An employer, as the report offers it. */
export interface EINItem {
  id?: unknown;
  label?: string;
}

/** Those whose boxes are ticked, in the order of the boxes. */
export function listTicked({ options, parameters }: Pick<PillSource, 'options' | 'parameters'>) {
  const ids = new Set(readIds(parameters.Prm));
  return readRecords<EINItem>(options.items).filter(({ id }) => ids.has(readText(id)));
}
