import type { InlineConditionProps } from './ConditionDescriptor';
import { fillLeaf, lacksLists, useConditionData } from './conditionData';
import { findConditionKind } from './conditionKinds';

/** A condition in words. Lists that it lacks are asked for, as nobody may have drawn its editor. */
export function InlineCondition({ showErrors, filterParamType, ...leaf }: InlineConditionProps) {
  const kind = findConditionKind(leaf.type);
  const needs = kind?.needs;
  const isAsking = needs && lacksLists(leaf, needs);
  const code = needs?.isOfHost ? filterParamType : undefined;
  const { data } = useConditionData(isAsking ? leaf.type : undefined, code);
  return kind?.describe(data && needs ? fillLeaf(leaf, data, needs) : leaf);
}
