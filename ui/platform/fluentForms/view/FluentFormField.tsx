import { useEvent } from '../../core/react/hooks/commonHooks';
import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode, OnChangeConfig } from '../../forms/pageModel';
import type { FieldChange } from '../frame/useFieldChanges';
import { FieldOfKind } from './FieldOfKind';
import type { DrawField, FieldReport } from './viewContract';

interface FluentFormFieldProps {
  model: FieldNode;
  /** The host may draw the field itself. */
  onRenderField?: DrawField;
  onChange?: (report: FieldReport) => void;
}

export function FluentFormField({ model, onRenderField, onChange }: FluentFormFieldProps) {
  const report = useEvent(
    (newFieldModel: FieldNode, onChangeConfig?: OnChangeConfig, change?: FieldChange) =>
      onChange?.({ newFieldModel, onChangeConfig, change }),
  );
  const drawDefault = () => <FieldOfKind fieldModel={model} onChangeFieldModel={report} />;
  if (!onRenderField) return drawDefault();
  const fieldModel = new FieldModel(model);
  return onRenderField({ name: model.name, fieldModel, renderDefault: drawDefault });
}
