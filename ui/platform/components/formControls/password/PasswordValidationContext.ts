import { createContext } from 'react';

interface PasswordValidation {
  /** Called with whether the new password is missing, breaks a rule or has errors. */
  updateNewPasswordErrorStatus(hasError: boolean): void;
  updateCurrentPasswordEmptyStatus(isEmpty: boolean): void;
}

/** Tells the screen around a form for changing the password whether the form can be saved. */
export const PasswordValidationContext = createContext<PasswordValidation>({
  updateNewPasswordErrorStatus() {},
  updateCurrentPasswordEmptyStatus() {},
});
