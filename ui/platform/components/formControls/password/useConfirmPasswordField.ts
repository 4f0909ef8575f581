import type { ReactNode } from 'react';
import type { PasswordInputProps } from './PasswordInput';

interface ConfirmField {
  input: { error: boolean; errors: readonly ReactNode[]; isErrorIconShown: boolean };
}

/** The props of the field that repeats a new password. The form's own rule compares both passwords. */
export const useConfirmPasswordField = ({
  input: { error, errors, isErrorIconShown },
}: ConfirmField): { confirmFieldProps: Partial<PasswordInputProps> } => ({
  confirmFieldProps: { isHasError: error, errors, isErrorIconShown },
});
