export const PHONE_TYPE = {
  HOME_PHONE: 'home_phone',
  WORK_PHONE: 'work_phone',
  CELL_PHONE: 'cell_phone',
} as const;
export type PhoneType = (typeof PHONE_TYPE)[keyof typeof PHONE_TYPE];

export interface PhoneNumber {
  /** A calling code; 0 for none. */
  code: number;
  number: string;
  /** Whether this is the employee's preferred phone. */
  primary: boolean;
}
export type PhoneNumbers = Partial<Record<PhoneType, PhoneNumber | null>>;

export const NO_PHONE: PhoneNumber = { code: 0, number: '', primary: false };

/** What the user may do with an employee's phone number, or with the choice of the preferred one. */
export interface PhoneSecurity {
  isEdit: boolean;
  isRequired: boolean;
  isView: boolean;
}
export const DEFAULT_SECURITY: PhoneSecurity = { isEdit: true, isRequired: false, isView: true };

export type PhoneSecurities = {
  [Name in `${PhoneType}_security` | 'primary_preferred_phone_security']?: PhoneSecurity;
};
