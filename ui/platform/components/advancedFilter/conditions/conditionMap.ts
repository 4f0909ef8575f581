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

/** Checks what all conditions need at least: a type. */
export const requireConditionType = ({ type }: ExpressionTreeNode): ConditionValidationResult =>
  type ? VALID : { isValid: false, localizedErrorMessage: localize('core.noEmptyFields') };
const VALID = { isValid: true };

/** For type codes that the client doesn't know. Such conditions are stored unchanged. */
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

/** Finds a type code's descriptor. Ignores inherited properties, as a code may be "constructor". */
export const findDescriptor = (map: ConditionMap, type: string | undefined) =>
  (type !== undefined && Object.hasOwn(map, type) && map[type]) || MissingCondition;
