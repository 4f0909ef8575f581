/*
 * Renders one field, either in its default look or as the host wants it. Changes from the default
 * look are packed into one report for `onChange`.
 */
import { useEvent } from '../../core/react/hooks/commonHooks';
import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode, OnChangeConfig } from '../../forms/pageModel';
import type { FieldChange } from '../frame/useFieldChanges';
import { FieldOfKind } from './FieldOfKind';
import type { FieldReport, RenderField } from './viewContract';

interface FluentFormFieldProps {
  model: FieldNode;
  /** Renders the field in place of its default look. */
  onRenderField?: RenderField;
  onChange?: (report: FieldReport) => void;
}

export function FluentFormField({ model, onRenderField, onChange }: FluentFormFieldProps) {
  const report = useEvent(
    (newFieldModel: FieldNode, onChangeConfig?: OnChangeConfig, change?: FieldChange) =>
      onChange?.({ newFieldModel, onChangeConfig, change }),
  );
  // Hosts get this as a function, so they can place the default field inside their own content or
  // leave it out. Its changes are reported in either case.
  const renderDefaultField = () => <FieldOfKind fieldModel={model} onChangeFieldModel={report} />;
  if (!onRenderField) return renderDefaultField();
  const fieldModel = new FieldModel(model);
  return onRenderField({ name: model.name, fieldModel, renderDefault: renderDefaultField });
}
