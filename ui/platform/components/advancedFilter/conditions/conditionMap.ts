import { localize } from '@tovu/i18n';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';
import type {
  ConditionDescriptor,
  ConditionMap,
  ConditionValidationResult,
} from './ConditionDescriptor';
import type { ConditionKind } from './ConditionKind';
import { conditionKinds } from './conditionKinds';
import { createEditorOnDemand } from './createEditorOnDemand';
import { InlineCondition } from './InlineCondition';
import '../texts';

/** The least that a condition must have. */
export const requireConditionType = ({ type }: ExpressionTreeNode): ConditionValidationResult =>
  type ? VALID : { isValid: false, localizedErrorMessage: localize('core.noEmptyFields') };
const VALID = { isValid: true };

/** For codes that nobody here knows: such conditions are kept as they are. */
export const MissingCondition: ConditionDescriptor = { validator: requireConditionType };

function describeKind([name, { editor, check }]: [string, ConditionKind]): ConditionDescriptor {
  return {
    validator(leaf) {
      const message = leaf.type ? check?.(leaf) : undefined;
      if (!message) return requireConditionType(leaf);
      return { isValid: false, localizedErrorMessage: message };
    },
    renderer: editor && createEditorOnDemand(editor, name),
    inlineRenderer: InlineCondition,
  };
}

/** The conditions that every filter knows, unless its host brings its own. */
export const conditionMap: ConditionMap = Object.fromEntries(
  Object.entries(conditionKinds).flatMap(([name, kind]) => {
    const descriptor = describeKind([name, kind]);
    return kind.codes.map((code) => [code, descriptor]);
  }),
);

/** Codes are data, and may be called like anything that all records have. */
export const findDescriptor = (map: ConditionMap, type: string | undefined) =>
  (type !== undefined && Object.hasOwn(map, type) && map[type]) || MissingCondition;
