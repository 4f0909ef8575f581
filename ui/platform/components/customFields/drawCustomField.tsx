import type { ComponentType, Ref } from 'react';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';
import type { CustomFieldConfig } from './customFieldConfig';
import { describeInput, type InputKind } from './describeInput';
import { ReadOnlyCustomField } from './ReadOnlyCustomField';

export interface CustomFieldProps {
  customFiledCfg: CustomFieldConfig;
  /** Gets the field's index, too. */
  onChange?: (value: unknown, index?: number | string) => void;
  refToEl?: Ref<FieldElement>;
  isEditable?: boolean;
}

/** Draws a field with one of these inputs, which stand alone or are bound to a form. */
export function drawCustomField(
  inputs: Record<InputKind, unknown>,
  { customFiledCfg: config, onChange, refToEl, isEditable = true }: CustomFieldProps,
  isInForm = false,
) {
  if (!isEditable) return <ReadOnlyCustomField config={config} />;
  const input = describeInput(config, isInForm);
  if (!input) return null;
  // Each takes the props that are described for its kind.
  const Input = inputs[input.kind] as ComponentType<object>;
  const { name, label, ariaLabel, index, required, disabled } = config;
  const common = {
    ...{ name, label, required, disabled },
    ariaLabel: ariaLabel || label || name,
    inputRef: refToEl,
    onChange: (value: unknown) => onChange?.(value, index),
  };
  const { displayLabel, isLabelWrap = false, widthSettings, isReadOnly, isErr } = config;
  const ofField = { displayLabel, isLabelWrap, widthSettings, isReadOnly, error: isErr };
  return <Input {...common} {...(input.kind !== 'CheckBox' && ofField)} {...input.props} />;
}
