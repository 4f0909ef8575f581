/** Whether a rule for the new password is met yet. */
export const PasswordMessageStatus = { ERROR: 'error', SUCCESS: 'success' } as const;

export interface PasswordRule {
  type: (typeof PasswordMessageStatus)[keyof typeof PasswordMessageStatus];
  /** The text of the rule, which can contain HTML. */
  text: string;
}
