import { createContext } from 'react';

interface PasswordValidation {
  /** Whether the new password is missing, breaks a rule or has errors. */
  updateNewPasswordErrorStatus(hasError: boolean): void;
  updateCurrentPasswordEmptyStatus(isEmpty: boolean): void;
}

/** Lets the screen around a change of password know whether it can be saved. */
export const PasswordValidationContext = createContext<PasswordValidation>({
  updateNewPasswordErrorStatus() {},
  updateCurrentPasswordEmptyStatus() {},
});
