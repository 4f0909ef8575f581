import { useEvent } from '../../core/react/hooks/commonHooks';
import { type FluentFormLook, FluentFormView } from '../view/FluentFormView';
import { type FormHost, useFormChanges } from './useFormChanges';

export type FluentFormProps = FluentFormLook & FormHost;

/**
 * A form that is described as data. Its host keeps the tree and gets a new one with each change; the form
 * itself keeps nothing. `FluentFormBuilder` makes such trees.
 */
export function FluentForm({ onAction, onChangeFluentFormModel, ...look }: FluentFormProps) {
  const { fluentFormModel } = look;
  const changes = useFormChanges({ fluentFormModel, onChangeFluentFormModel });
  // Hosts write their callbacks anew for each drawing.
  const act = useEvent((name?: string, value?: unknown) => onAction?.(name, value));
  return <FluentFormView {...look} {...changes} onAction={act} />;
}
FluentForm.displayName = 'FluentForm';
FluentForm.CustomWidget = FluentFormView.CustomWidget;
FluentForm.CustomSection = FluentFormView.CustomSection;
