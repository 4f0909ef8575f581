import { createContext, useContext } from 'react';
import { DataFailure } from '../editors/DataFailure';
import type { InlineConditionProps } from './ConditionDescriptor';
import { fillLeaf, lacksLists, useConditionData } from './conditionData';
import { findConditionKind } from './conditionKinds';

/** Whether the filter's editor is open beside its text. If so, the editor requests missing options. */
export const IsEditedContext = createContext(false);

/** Shows a condition as text. Requests missing lists of options, unless the condition's editor does. */
export function InlineCondition({ showErrors, filterParamType, ...leaf }: InlineConditionProps) {
  const isEdited = useContext(IsEditedContext);
  const kind = findConditionKind(leaf.type);
  const needs = kind?.needs;
  const isAsking = !isEdited && needs && lacksLists(leaf, needs);
  const { data, hasFailed, retry } = useConditionData(isAsking ? leaf.type : undefined, {
    code: needs?.isOfHost ? filterParamType : undefined,
    lists: needs?.lists ?? [],
  });
  // Shows an error if the options can't be loaded. Otherwise, the condition would look unfinished.
  if (hasFailed) {
    return (
      <>
        {leaf.type_name} <DataFailure onRetry={retry} />
      </>
    );
  }
  return kind?.describe(data && needs ? fillLeaf(leaf, data, needs) : leaf);
}
