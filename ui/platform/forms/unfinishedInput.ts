import { ContainerNodeModel } from './ContainerNodeModel';
import { FieldModel } from './FieldModel';
import type { ContainerNode, FieldError } from './pageModel';

/**
 * What is wrong with input such as half a date: its field has no value, or still the old one, and neither
 * is what was meant.
 */
export const listUnfinishedInput = (container: ContainerNodeModel<ContainerNode>): FieldError[] =>
  container.getVisibleChildren().flatMap((child) => {
    if (child instanceof ContainerNodeModel) return listUnfinishedInput(child);
    // Where nothing can be typed, nothing can be finished.
    const isInput = child instanceof FieldModel && child.getIsEditable() && child.getIsEnabled();
    return isInput ? child.getInternalErrors() : [];
  });
