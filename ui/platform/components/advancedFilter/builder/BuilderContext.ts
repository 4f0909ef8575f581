import { createContext, useContext } from 'react';
import type { ConditionMap, DefaultCondition } from '../conditions/ConditionDescriptor';
import type { Operator } from '../tree/ExpressionOperator';
import type { FilterTreeActions } from './useFilterTree';

/** Settings that all rows of a filter's editor share. */
export interface BuilderSettings {
  actions: FilterTreeActions;
  showErrors: boolean;
  conditionMap: ConditionMap;
  defaultCondition: DefaultCondition;
  /** The code of the page or popup that uses the filter. The service offers the condition types for it. */
  filterParamType?: string | number;
  operators?: readonly Operator[];
  /** The prefix of the element ids in the filter's text. The id of a condition or group follows. */
  summaryId: string;
}

export const BuilderContext = createContext<BuilderSettings | undefined>(undefined);

export function useBuilder() {
  const settings = useContext(BuilderContext);
  if (!settings) throw new Error('Rows of a filter stand in its editor.');
  return settings;
}
