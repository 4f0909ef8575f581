/*
 * Picks the renderer for an action by its display type and passes it the model and the form's
 * handler.
 */
import type { ActionNode } from '../../forms/pageModel';
import { FieldRendererRegistry } from '../kinds/FieldRendererRegistry';
import type { NodeHandlers } from './viewContract';

interface FluentFormActionProps extends Pick<NodeHandlers, 'onAction'> {
  model: ActionNode;
}

/** A button or link of the form. */
export function FluentFormAction({ model, onAction }: FluentFormActionProps) {
  // An action without `_display` is looked up as `undefined`.
  const Renderer = FieldRendererRegistry.getActionRenderer(model._display?.uiType);
  return <Renderer actionModel={model} onAction={onAction} />;
}
