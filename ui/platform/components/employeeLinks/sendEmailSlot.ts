import type { ComponentType } from 'react';

export interface SendEmailProps {
  /** Accounts of the recipients. */
  sendEmailToIds: readonly (string | number)[];
  /** Names of the recipients, if the parent component knows them. */
  recipientNames?: readonly string[];
  /** Selects the email template that the user starts from. */
  emailEventId: string;
  /** Whether users who may see the company's email templates can choose another one for this email. */
  isEmailTemplate?: boolean;
  isTagsEnabled?: boolean;
  isICalenderEnabled?: boolean;
  isShowAppointmentDateTimeFields?: boolean;
  /** Whether the recipients are employees, not applicants. */
  isEmployee?: boolean;
  isBroadcast?: boolean;
  onSent?: () => void;
  close: () => void;
}

/** Loads the popup for writing emails. While `load` isn't set, writing emails isn't offered. */
export const sendEmailSlot: {
  load?: () => Promise<{ default: ComponentType<SendEmailProps> }>;
} = {};
