import { useEvent } from '../../core/react/hooks/commonHooks';
import { type FluentFormLook, FluentFormView } from '../view/FluentFormView';
import { type FormHost, useFormChanges } from './useFormChanges';

export type FluentFormProps = FluentFormLook & FormHost;

/**
 * A form that is described by data: a tree, which `FluentFormBuilder` creates. The component that shows the
 * form stores the tree and gets a new one with each change; the form has no state of its own.
 */
export function FluentForm({ onAction, onChangeFluentFormModel, ...look }: FluentFormProps) {
  const { fluentFormModel } = look;
  const changes = useFormChanges({ fluentFormModel, onChangeFluentFormModel });
  // Stays the same function, even if the parent component passes a new callback at each rendering.
  const act = useEvent((name?: string, value?: unknown) => onAction?.(name, value));
  return <FluentFormView {...look} {...changes} onAction={act} />;
}
FluentForm.displayName = 'FluentForm';
FluentForm.CustomWidget = FluentFormView.CustomWidget;
FluentForm.CustomSection = FluentFormView.CustomSection;
