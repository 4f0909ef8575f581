import { memo, type ReactNode } from 'react';
import { TextInput, type TextInputProps } from '../../components/formControls/inputs/TextInput';
import { isBlank } from '../../core/text/stringUtils';

/** Stands for what isn't there. */
export const EMPTY_VALUE = '--';

/** What a field that can't be changed shows for its value: 0 and the like stay as they are. */
export function getReadOnlyDisplayValue<Value>(value: Value) {
  const isThere =
    typeof value === 'string' ? !isBlank(value) : value !== null && value !== undefined;
  return isThere ? value : EMPTY_VALUE;
}

interface ReadOnlyFieldProps
  extends Pick<TextInputProps, 'name' | 'label' | 'errors' | 'isErrorIconShown'> {
  value?: unknown;
  /** Takes the place of the label. */
  labelLink?: ReactNode;
  isRequired?: boolean;
  isInvalid?: boolean;
  /** The settings of the field's type. */
  uiTypeProps?: Record<string, unknown>;
}

/** A field that can be read, and not changed. */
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

/** A record or list that nobody has put into words would read "[object Object]". */
function toText(value: unknown) {
  if (typeof value !== 'object') return String(value);
  const { display_name, name, label } = Object(value);
  return String(display_name ?? name ?? label ?? EMPTY_VALUE);
}
