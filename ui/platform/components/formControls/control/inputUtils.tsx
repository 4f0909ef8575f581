import type { CSSProperties, InputHTMLAttributes, ReactNode } from 'react';
import { Device } from '../../../core/shell/Device';
import type { FieldErrors } from './fieldErrors';

interface Reporter<Value> {
  name?: string;
  onChange?: ((value: Value, name?: string) => void) | null;
}

/** Calls the `onChange` of an input's props with the new value and the input's name. */
export function callOnChange<Value>(value: Value, props: Reporter<Value>) {
  props.onChange?.(value, props.name);
}

interface InternalErrorsReporter {
  name?: string;
  onInternalErrorsChange?: ((errors: FieldErrors, name?: string) => void) | null;
}

/** Notifies an input's parent component of text that isn't a value, such as half a date. */
export function callOnInternalErrorsChange(errors: FieldErrors, props: InternalErrorsReporter) {
  props.onInternalErrorsChange?.(errors, props.name);
}

/** Attributes of all text inputs. Most contain names and codes, which browsers shouldn't correct. */
export const DEFAULT_INPUT_ATTRIBUTES = Object.freeze({
  autoComplete: 'off',
  autoCorrect: 'off',
  autoCapitalize: 'off',
  spellCheck: 'false',
} as const satisfies InputHTMLAttributes<HTMLInputElement>);

/** The full text of a label as its tooltip, since the label may be cut off. */
export function getTitleAttribute(label: ReactNode): { title?: string } {
  return !Device.touch && typeof label === 'string' ? { title: label } : {};
}

export const renderInputLabel = ({
  label,
  labelId,
  title,
  labelClass,
  customStyles,
}: {
  label?: ReactNode;
  labelId?: string;
  title?: string;
  labelClass?: string;
  customStyles?: CSSProperties;
}) => (
  <span
    id={labelId}
    className={labelClass}
    title={title || (typeof label === 'string' ? label : '')}
    style={customStyles}
    data-test="label"
  >
    {label}
  </span>
);
