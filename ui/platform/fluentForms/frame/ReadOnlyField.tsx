import { memo, type ReactNode } from 'react';
import { TextInput, type TextInputProps } from '../../components/formControls/inputs/TextInput';
import { isBlank } from '../../core/text/stringUtils';

/** The text that a read-only field shows if its value is missing. */
export const EMPTY_VALUE = '--';

/** The value that a read-only field shows. Only missing and blank values are replaced, not 0. */
export function getReadOnlyDisplayValue<Value>(value: Value) {
  const isThere =
    typeof value === 'string' ? !isBlank(value) : value !== null && value !== undefined;
  return isThere ? value : EMPTY_VALUE;
}

interface ReadOnlyFieldProps
  extends Pick<TextInputProps, 'name' | 'label' | 'errors' | 'isErrorIconShown'> {
  value?: unknown;
  /** A link that replaces the field's label. */
  labelLink?: ReactNode;
  isRequired?: boolean;
  isInvalid?: boolean;
  /** The settings of the field's type. */
  uiTypeProps?: Record<string, unknown>;
}

export const ReadOnlyField = memo(function ReadOnlyField({
  name,
  label,
  value,
  labelLink,
  isRequired = false,
  isInvalid = false,
  errors,
  isErrorIconShown,
  uiTypeProps = {},
}: ReadOnlyFieldProps) {
  const { underneathText, widthSettings, isLabelWrap, isDisplayLabel, displayLabel, id } =
    uiTypeProps as Pick<
      TextInputProps,
      'underneathText' | 'isLabelWrap' | 'displayLabel' | 'id'
    > & {
      widthSettings?: string;
      isDisplayLabel?: boolean;
    };
  const link =
    labelLink && isRequired ? <span className="label fld-required">{labelLink}</span> : labelLink;
  return (
    <TextInput
      readonly
      name={name}
      required={isRequired}
      error={isInvalid}
      errors={errors}
      isErrorIconShown={isErrorIconShown}
      label={link ?? label}
      value={toText(getReadOnlyDisplayValue(value))}
      underneathText={underneathText}
      isLabelWrap={isLabelWrap}
      id={id}
      customStyles={{ field: { width: widthSettings } }}
      displayLabel={isDisplayLabel !== false && displayLabel !== false}
    />
  );
});
ReadOnlyField.displayName = 'ReadOnlyField';

/** Shows the name of a record, which would otherwise read "[object Object]". */
function toText(value: unknown) {
  if (typeof value !== 'object') return String(value);
  const { display_name, name, label } = Object(value);
  return String(display_name ?? name ?? label ?? EMPTY_VALUE);
}
