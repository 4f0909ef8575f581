import { localize } from '@tovu/i18n';
import { type FocusEventHandler, type ReactNode, type Ref, useState } from 'react';
import { buildEyeIcon } from '../baseInput/buildEyeIcon';
import { getLabelText } from '../control/getLabelText';
import { TextInput } from '../inputs/TextInput';
import { PasswordMessages } from './PasswordMessages';
import type { PasswordRule } from './passwordMessageStatus';
import './PasswordInput.css';
import '../texts';

export interface PasswordInputProps {
  name?: string;
  value?: string | null;
  label?: ReactNode;
  isDisplayLabel?: boolean;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  isRequired?: boolean;
  maxLength?: number;
  /** Whether the field is for the current password, which the browser may fill in. */
  isCurrent?: boolean;
  placeholder?: string;
  isHasError?: boolean;
  /** Messages about what is wrong with the password, shown below it with `isErrorIconShown`. */
  errors?: readonly ReactNode[];
  isErrorIconShown?: boolean;
  underneathText?: ReactNode;
  /** The rules for a new password, with whether the typed password meets them. */
  messages?: readonly PasswordRule[];
  isInformationHidden?: boolean;
  lastUsedPasswordsCount?: number;
  isMessageListVisible?: boolean;
  /** Also called when the button that shows the password gets the focus. */
  onFocus?: FocusEventHandler<HTMLElement>;
  onBlur?: FocusEventHandler<HTMLElement>;
  onChange?: (password: string) => void;
  /** The element around the input, its button and the rules for a new password. */
  ref?: Ref<HTMLDivElement>;
}

/** Shown for a read-only password. The length is always the same, so that it reveals nothing. */
const HIDDEN = '•'.repeat(8);

/** A password input with a button that shows the text. A read-only password is never in the page. */
export function PasswordInput({
  name,
  value,
  label,
  isDisplayLabel,
  isDisabled,
  isReadOnly,
  isRequired,
  maxLength,
  isCurrent,
  placeholder,
  isHasError,
  errors,
  isErrorIconShown,
  underneathText,
  messages,
  isInformationHidden,
  lastUsedPasswordsCount,
  isMessageListVisible,
  onFocus,
  onBlur,
  onChange,
  ref,
}: PasswordInputProps) {
  const [isShown, setIsShown] = useState(false);
  const isOpen = isShown && !isDisabled;
  const eye = buildEyeIcon({
    isCanMask: !isDisabled,
    isMaskIconToggle: !isOpen,
    ariaLabel: localize('core.icons.showAriaLabel', { name: getLabelText(label) }),
    onClick: () => setIsShown(!isShown),
  });
  const common = {
    name,
    label,
    underneathText,
    errors,
    isErrorIconShown,
    displayLabel: isDisplayLabel,
    required: isRequired,
    error: isHasError,
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: follows the focus of the input and its button.
    <div ref={ref} className="c-password-input" onFocus={onFocus} onBlur={onBlur}>
      {isReadOnly ? (
        <TextInput {...common} isReadOnly value={value ? HIDDEN : '--'} />
      ) : (
        <TextInput
          {...common}
          type={isOpen ? 'text' : 'password'}
          value={value}
          disabled={isDisabled}
          maxlength={maxLength}
          autoComplete={isCurrent ? 'current-password' : undefined}
          placeholder={placeholder}
          customIconsConfig={{ right: { icons: [eye] } }}
          onChange={onChange}
        />
      )}
      {isMessageListVisible && (
        <PasswordMessages
          messages={messages}
          isInformationHidden={isInformationHidden}
          lastUsedPasswordsCount={lastUsedPasswordsCount}
        />
      )}
    </div>
  );
}
PasswordInput.displayName = 'PasswordInput';
