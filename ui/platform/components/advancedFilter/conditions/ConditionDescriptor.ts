import type { ComponentType } from 'react';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';

export interface ConditionValidationResult {
  isValid: boolean;
  /** May contain simple markup, so values in the message have to be escaped. */
  localizedErrorMessage?: string;
  /** Errors with the lowest number are listed first; see `ERROR_PRIORITY`. */
  errorPriority?: number;
}

/** The type with which new conditions start, and parameters for the editor of that type. */
export interface DefaultCondition {
  /** The code of the condition type. Empty if the user selects the type of each new condition. */
  type: string;
  [parameter: string]: unknown;
}

type Update = (leaf: ExpressionTreeNode) => ExpressionTreeNode;
export type ChangeLeaf = (
  change: Update | ExpressionTreeNode,
  /** `isAutomatic` marks changes that an editor makes by itself. They don't count as unsaved. */
  options?: { isAutomatic?: boolean },
) => void;

/** Props of a condition's editor: the fields of the condition, and settings of the filter. */
export interface ConditionEditorProps extends ExpressionTreeNode {
  /** Whether errors are visible, which is the case once the user has tried to apply the filter. */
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

/** How filters validate, edit and show conditions of one type. */
export interface ConditionDescriptor {
  /** Without a validator, the condition only has to have a type. */
  validator?: (leaf: ExpressionTreeNode) => ConditionValidationResult;
  /** The editor, which is rendered beside the condition's type. */
  renderer?: ComponentType<ConditionEditorProps>;
  /** Shows the condition as text. */
  inlineRenderer?: ComponentType<InlineConditionProps>;
}

/** Descriptors by the type code of their conditions. */
export type ConditionMap = Readonly<Record<string, ConditionDescriptor>>;
