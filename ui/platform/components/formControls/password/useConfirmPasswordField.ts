import type { ReactNode } from 'react';
import type { PasswordInputProps } from './PasswordInput';

interface ConfirmField {
  input: { error: boolean; errors: readonly ReactNode[]; isErrorIconShown: boolean };
}

/** What the field that repeats a new password shows of itself: the form's own rule compares the two. */
export const useConfirmPasswordField = ({
  input: { error, errors, isErrorIconShown },
}: ConfirmField): { confirmFieldProps: Partial<PasswordInputProps> } => ({
  confirmFieldProps: { isHasError: error, errors, isErrorIconShown },
});
