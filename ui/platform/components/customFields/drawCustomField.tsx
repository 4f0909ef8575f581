import type { ComponentType, ReactNode, Ref } from 'react';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import type { CustomFieldConfig } from './customFieldConfig';
import { describeInput, type InputKind } from './describeInput';
import { ReadOnlyCustomField } from './ReadOnlyCustomField';

export interface CustomFieldProps {
  customFiledCfg: CustomFieldConfig;
  /** Gets the field's index, too. */
  onChange?: (value: unknown, index?: number | string) => void;
  /** Takes the place of the field's own label, such as a link. */
  label?: ReactNode;
  /** Tells of half a date or an unknown name, and when that is over. */
  onInternalErrorsChange?: (errors: FieldErrors) => void;
  refToEl?: Ref<FieldElement>;
  isEditable?: boolean;
}

/** Draws a field with one of these inputs, which stand alone or are bound to a form. */
export function drawCustomField(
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
  // Each takes the props that are described for its kind.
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
