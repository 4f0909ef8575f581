import { ContainerNodeModel } from './ContainerNodeModel';
import { FieldModel } from './FieldModel';
import type { ContainerNode, FieldError } from './pageModel';

/**
 * Returns the errors of incomplete input, such as half a date. The values of these fields are empty or
 * outdated, so they aren't what the user wants to enter.
 */
export const listUnfinishedInput = (container: ContainerNodeModel<ContainerNode>): FieldError[] =>
  container.getVisibleChildren().flatMap((child) => {
    if (child instanceof ContainerNodeModel) return listUnfinishedInput(child);
    // Skips read-only and disabled fields, since the user can't complete their input.
    const isInput = child instanceof FieldModel && child.getIsEditable() && child.getIsEnabled();
    return isInput ? child.getInternalErrors() : [];
  });
