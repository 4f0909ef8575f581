import { createContext, useContext } from 'react';
import { DataFailure } from '../editors/DataFailure';
import type { InlineConditionProps } from './ConditionDescriptor';
import { fillLeaf, lacksLists, useConditionData } from './conditionData';
import { findConditionKind } from './conditionKinds';

/** Whether the conditions' editors are there as well, which ask for what is missing. */
export const IsEditedContext = createContext(false);

/** A condition in words. Lists that it lacks are asked for, as nobody may have drawn its editor. */
export function InlineCondition({ showErrors, filterParamType, ...leaf }: InlineConditionProps) {
  const isEdited = useContext(IsEditedContext);
  const kind = findConditionKind(leaf.type);
  const needs = kind?.needs;
  const isAsking = !isEdited && needs && lacksLists(leaf, needs);
  const { data, hasFailed, retry } = useConditionData(isAsking ? leaf.type : undefined, {
    code: needs?.isOfHost ? filterParamType : undefined,
    lists: needs?.lists ?? [],
  });
  // Without its lists a condition would read as one that nobody has filled in.
  if (hasFailed) {
    return (
      <>
        {leaf.type_name} <DataFailure onRetry={retry} />
      </>
    );
  }
  return kind?.describe(data && needs ? fillLeaf(leaf, data, needs) : leaf);
}
