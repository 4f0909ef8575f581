import { createContext, useContext } from 'react';
import type { ConditionMap, DefaultCondition } from '../conditions/ConditionDescriptor';
import type { Operator } from '../tree/ExpressionOperator';
import type { FilterTreeActions } from './useFilterTree';

/** What all rows of an editor share. */
export interface BuilderSettings {
  actions: FilterTreeActions;
  showErrors: boolean;
  conditionMap: ConditionMap;
  defaultCondition: DefaultCondition;
  /** Which types can be picked, as the service knows the place of the filter. */
  filterParamType?: string | number;
  operators?: readonly Operator[];
  /** Before the id of a node, it names the node's element in the summary. */
  summaryId: string;
}

export const BuilderContext = createContext<BuilderSettings | undefined>(undefined);

export function useBuilder() {
  const settings = useContext(BuilderContext);
  if (!settings) throw new Error('Rows of a filter stand in its editor.');
  return settings;
}
