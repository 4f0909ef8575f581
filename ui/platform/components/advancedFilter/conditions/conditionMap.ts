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

/** Checks that a filter's condition has a type, which all conditions need. */
export const requireConditionType = ({ type }: ExpressionTreeNode): ConditionValidationResult =>
  type ? VALID : { isValid: false, localizedErrorMessage: localize('core.noEmptyFields') };
const VALID = { isValid: true };

/** How filters handle conditions whose type the client doesn't know. They are stored unchanged. */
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

/** The types of conditions in all filters that don't set `customConditionMap`. */
export const conditionMap: ConditionMap = Object.fromEntries(
  Object.entries(conditionKinds).flatMap(([name, kind]) => {
    const descriptor = describeKind([name, kind]);
    return kind.codes.map((code) => [code, descriptor]);
  }),
);

/**
 * Finds how filters validate, edit and show conditions of a type. Ignores inherited properties, since the
 * type's code may be "constructor".
 */
export const findDescriptor = (map: ConditionMap, type: string | undefined) =>
  (type !== undefined && Object.hasOwn(map, type) && map[type]) || MissingCondition;
