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
  /** The password is one that the browser may know. */
  isCurrent?: boolean;
  placeholder?: string;
  isHasError?: boolean;
  /** What is wrong, in words; they stand below with `isErrorIconShown`. */
  errors?: readonly ReactNode[];
  isErrorIconShown?: boolean;
  underneathText?: ReactNode;
  /** The rules for a new password, as the typed one meets them. */
  messages?: readonly PasswordRule[];
  isInformationHidden?: boolean;
  lastUsedPasswordsCount?: number;
  isMessageListVisible?: boolean;
  /** They tell of the eye beside the input, too. */
  onFocus?: FocusEventHandler<HTMLElement>;
  onBlur?: FocusEventHandler<HTMLElement>;
  onChange?: (password: string) => void;
  /** The element around the input, its button and its rules. */
  ref?: Ref<HTMLDivElement>;
}

/** As long for every password. */
const HIDDEN = '•'.repeat(8);

/** A password, which an eye shows while it can be typed. One that can only be read is never in the page. */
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
    // biome-ignore lint/a11y/noStaticElementInteractions: it hears of the focus in the field and its button.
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
