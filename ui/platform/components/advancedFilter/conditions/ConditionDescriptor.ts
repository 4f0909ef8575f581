import type { ComponentType } from 'react';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';

export interface ConditionValidationResult {
  isValid: boolean;
  /** May hold simple markup, so values in it are escaped. */
  localizedErrorMessage?: string;
  /** The lowest comes first; see `ERROR_PRIORITY`. */
  errorPriority?: number;
}

/** The type of new conditions, with whatever else its editor needs. */
export interface DefaultCondition {
  /** Empty when people pick one. */
  type: string;
  [parameter: string]: unknown;
}

type Update = (leaf: ExpressionTreeNode) => ExpressionTreeNode;
export type ChangeLeaf = (
  change: Update | ExpressionTreeNode,
  /** What an editor writes by itself is no change that somebody could lose. */
  options?: { isAutomatic?: boolean },
) => void;

/** What an editor gets: the fields of its leaf, and what its host says. */
export interface ConditionEditorProps extends ExpressionTreeNode {
  /** Turned on once somebody has tried to apply the filter. */
  showErrors: boolean;
  filterParamType?: string | number;
  defaultCondition: DefaultCondition;
  conditionMap: ConditionMap;
  onChange: ChangeLeaf;
}

export interface InlineConditionProps extends ExpressionTreeNode {
  showErrors?: boolean;
  filterParamType?: string | number;
}

/** What the filter does with conditions of one type. */
export interface ConditionDescriptor {
  /** Without one, the condition only has to have a type. */
  validator?: (leaf: ExpressionTreeNode) => ConditionValidationResult;
  /** The editor, beside the type. */
  renderer?: ComponentType<ConditionEditorProps>;
  /** The condition in words. */
  inlineRenderer?: ComponentType<InlineConditionProps>;
}

/** By type code. */
export type ConditionMap = Readonly<Record<string, ConditionDescriptor>>;
