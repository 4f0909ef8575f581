import type { ComponentType, ReactNode } from 'react';
import type { FieldErrors } from '../../components/formControls/control/fieldErrors';
import type { FieldModel } from '../../forms/FieldModel';
import type { FieldNode, OnChangeConfig } from '../../forms/pageModel';
import type { ChangeFieldModel } from './useFieldChanges';

/** The props that a form passes to each of its fields. */
export interface FieldProps {
  fieldModel: FieldNode;
  /** Reports changes of the field. If the function differs at each rendering, all fields render again. */
  onChangeFieldModel?: ChangeFieldModel;
}
export type FieldComponent = ComponentType<FieldProps>;

/** The props that all inputs of the library share, read from the field. Renderers pass them on as a whole. */
export interface InputSettings<Value> {
  name?: string;
  value: Value | null | undefined;
  /** The field's label, or the link that takes its place. */
  label: ReactNode;
  displayLabel: boolean;
  required: boolean;
  disabled: boolean;
  /** Only set for renderers that render read-only fields themselves. */
  isReadOnly: boolean;
  /** Whether the input is marked as invalid. The texts in `errors` say why. */
  error: boolean;
  errors: ReactNode[];
  isErrorIconShown: boolean;
  underneathText?: ReactNode;
  /** `config` may be the input's name, or say that the change wasn't made by the user. */
  onChange: (value: Value, config?: unknown) => void;
  /** Called for text that isn't a value, such as half a date or a name that isn't in the list. */
  onInternalErrorsChange: (errors?: FieldErrors, name?: string, text?: string) => void;
  /** Half-typed text from before the field was unmounted, such as while another tab was open. */
  unfinishedText?: string;
}

/** The props of a renderer: all that it needs to render a field, so that it needs no state of its own. */
export interface RendererProps<Value = unknown, Settings = Record<string, unknown>> {
  input: InputSettings<Value>;
  /** The field's `uiTypeProps`, which are settings for its type. */
  settings: Settings;
  /** The field's node in the form's tree, including changes that the form hasn't rendered yet. */
  fieldModel: FieldNode;
  /** Changes anything about the field but its value, such as the options that it has loaded. */
  updateField: (update: (field: FieldModel) => FieldModel, config?: OnChangeConfig) => void;
  labelLink?: ReactNode;
  onChange: InputSettings<Value>['onChange'];
  onInternalErrorsChange: InputSettings<Value>['onInternalErrorsChange'];
  /** Takes the field's changed record as a whole. Its changes are queued like all others. */
  onChangeFieldModel: (newFieldModel: FieldNode, config?: OnChangeConfig) => void;
}

/** What can be added around a field, such as a tooltip or a colour bar, from the outside in. */
export type Addition = 'contextInfo' | 'colorBar' | 'contextInfoTooltip' | 'contextInfoLink';

export interface FieldOptions<Value, Settings> {
  /** The display name of the field's component. */
  name: string;
  Component: ComponentType<RendererProps<Value, Settings>>;
  /** Whether the renderer also renders read-only fields. */
  isCustomReadOnlyView?: boolean;
  /** Formats the value of a read-only field. By default, the value is shown as it is. */
  formatReadOnlyValue?: (value: Value, fieldModel: FieldNode) => unknown;
  /** Returns a further class name for the element around the field. */
  getClassModificator?: (fieldModel: FieldNode) => string | undefined;
  /** What can be added around the field, such as a tooltip or a colour bar; by default everything. */
  additions?: readonly Addition[];
  /** Whether the label is plain text in a read-only field, even if it is a link otherwise. */
  isReadOnlyLabelPlain?: boolean;
}
