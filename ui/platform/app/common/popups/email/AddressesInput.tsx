/*
 * Wraps the text input for a list of email addresses. The text is checked by checkAddresses and
 * tidied by trimAddresses when the user leaves the field.
 */
import type { ComponentProps } from 'react';
import { TextInputControl } from '../../../../components/formControls/inputs/TextInputControl';
import { EMAIL_POPUP_CONSTANTS } from '../../../../components/messageTags/emailPopupConstants';
import { checkAddresses, trimAddresses } from './emailAddresses';

interface AddressesInputProps
  extends Pick<
    ComponentProps<typeof TextInputControl>,
    'name' | 'label' | 'placeholder' | 'required' | 'disabled'
  > {
  value?: string | null;
  onChange: (text: string, name?: string) => void;
}

/** Email addresses with commas or semicolons between them. */
export const AddressesInput = ({ value, ...props }: AddressesInputProps) => (
  <TextInputControl
    {...props}
    type="email"
    value={value ?? ''}
    maxlength={EMAIL_POPUP_CONSTANTS.EMAIL_ADDRESSES_MAX_LENGTH}
    validate={(text) => checkAddresses(text, props)}
    onBlur={() => {
      const trimmed = trimAddresses(value ?? '');
      // Reports a change just when trimming altered the text. Null counts as an empty text here,
      // so merely leaving an unset field doesn't mark the message as changed.
      if (trimmed !== (value ?? '')) props.onChange(trimmed, props.name);
    }}
  />
);
