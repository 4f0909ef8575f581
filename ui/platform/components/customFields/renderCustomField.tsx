import type { ComponentType, ReactNode, Ref } from 'react';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import type { CustomFieldConfig } from './customFieldConfig';
import { describeInput, type InputKind } from './describeInput';
import { ReadOnlyCustomField } from './ReadOnlyCustomField';

export interface CustomFieldProps {
  customFiledCfg: CustomFieldConfig;
  /** Receives the new value, and the field's `index`. */
  onChange?: (value: unknown, index?: number | string) => void;
  /** Replaces the field's own label, for example by a link. */
  label?: ReactNode;
  /** Called when the field starts or stops containing an incomplete date or an unknown employee. */
  onInternalErrorsChange?: (errors: FieldErrors) => void;
  refToEl?: Ref<FieldElement>;
  isEditable?: boolean;
}

/** Renders a custom field with the input for its type. All `inputs` are bound to a form, or none is. */
export function renderCustomField(
  inputs: Record<InputKind, unknown>,
  {
    customFiledCfg: config,
    label: ownLabel,
    onChange,
    onInternalErrorsChange,
    refToEl,
    isEditable = true,
  }: CustomFieldProps,
  isInForm = false,
) {
  if (!isEditable) return <ReadOnlyCustomField config={config} />;
  const input = describeInput(config, isInForm);
  if (!input) return null;
  // The input accepts any props here, since `describeInput` returns those that it needs.
  const Input = inputs[input.kind] as ComponentType<object>;
  const { name, label, ariaLabel, index, required, disabled } = config;
  const common = {
    name,
    label: ownLabel || label,
    required,
    disabled,
    ariaLabel: ariaLabel || label || name,
    inputRef: refToEl,
    onChange: (value: unknown) => onChange?.(value, index),
  };
  const { displayLabel, isLabelWrap = false, widthSettings, isReadOnly, isErr } = config;
  const ofField = { displayLabel, isLabelWrap, widthSettings, isReadOnly, error: isErr };
  const canHoldText = input.kind === 'DatePicker' || input.kind === 'Employee';
  const ofText = canHoldText && onInternalErrorsChange && { onInternalErrorsChange };
  return (
    <Input {...common} {...ofText} {...(input.kind !== 'CheckBox' && ofField)} {...input.props} />
  );
}
