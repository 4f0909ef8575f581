/** Whether a rule for the new password is met yet. */
export const PasswordMessageStatus = { ERROR: 'error', SUCCESS: 'success' } as const;

export interface PasswordRule {
  type: (typeof PasswordMessageStatus)[keyof typeof PasswordMessageStatus];
  /** The text of a rule for new passwords, such as the minimum length. Can contain HTML. */
  text: string;
}
