import type { ComponentType, ReactNode } from 'react';
import type { FieldErrors } from '../../components/formControls/control/fieldErrors';
import type { FieldModel } from '../../forms/FieldModel';
import type { FieldNode, OnChangeConfig } from '../../forms/pageModel';
import type { ChangeFieldModel } from './useFieldChanges';

/** What the view gives a finished field. */
export interface FieldProps {
  fieldModel: FieldNode;
  /** The same function in each drawing, or each key redraws all fields. */
  onChangeFieldModel?: ChangeFieldModel;
}
export type FieldComponent = ComponentType<FieldProps>;

/** What the inputs of the library have in common, read from the field: hand it on whole. */
export interface InputSettings<Value> {
  name?: string;
  value: Value | null | undefined;
  /** The label, or the link that takes its place. */
  label: ReactNode;
  displayLabel: boolean;
  required: boolean;
  disabled: boolean;
  /** Only renderers that draw the read-only state themselves ever see it set. */
  isReadOnly: boolean;
  /** Marks the input as wrong; the texts say why below it. */
  error: boolean;
  errors: ReactNode[];
  isErrorIconShown: boolean;
  underneathText?: ReactNode;
  /** The second argument may be the input's name, or tell that no user made the change. */
  onChange: (value: Value, config?: unknown) => void;
  /** For text in the input that is no value, such as half a date or a name that no list has. */
  onInternalErrorsChange: (errors?: FieldErrors, name?: string, text?: string) => void;
  /** Such text from before the field was away, as while another tab was open. */
  unfinishedText?: string;
}

/** What a renderer gets: all that it needs to draw one field, and nothing that it has to keep. */
export interface RendererProps<Value = unknown, Settings = Record<string, unknown>> {
  input: InputSettings<Value>;
  /** `uiTypeProps`: what the field says to its own type. */
  settings: Settings;
  /** The field's node, with all changes that are on their way. */
  fieldModel: FieldNode;
  /** For everything about the field but its value, such as the options that it has loaded. */
  updateField: (update: (field: FieldModel) => FieldModel, config?: OnChangeConfig) => void;
  /** The label as a link, if it is one. */
  labelLink?: ReactNode;
  onChange: InputSettings<Value>['onChange'];
  onInternalErrorsChange: InputSettings<Value>['onInternalErrorsChange'];
  /** Takes a whole node; what it changed goes the same way as all other changes. */
  onChangeFieldModel: (newFieldModel: FieldNode, config?: OnChangeConfig) => void;
}

/** The additions that a field's settings may ask for, from the outside in. */
export type Addition = 'contextInfo' | 'colorBar' | 'contextInfoTooltip' | 'contextInfoLink';

export interface FieldOptions<Value, Settings> {
  /** The display name. */
  name: string;
  Component: ComponentType<RendererProps<Value, Settings>>;
  /** The renderer draws the field that can't be changed, too. */
  isCustomReadOnlyView?: boolean;
  /** The text of the read-only view; without it, the value itself. */
  formatReadOnlyValue?: (value: Value, fieldModel: FieldNode) => unknown;
  /** A further class of the element around the field. */
  getClassModificator?: (fieldModel: FieldNode) => string | undefined;
  /** All of them, if it doesn't say which. */
  additions?: readonly Addition[];
  /** The read-only view has no link for a label. */
  isReadOnlyLabelPlain?: boolean;
}
