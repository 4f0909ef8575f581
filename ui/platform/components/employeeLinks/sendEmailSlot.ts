import type { ComponentType } from 'react';

export interface SendEmailProps {
  /** Accounts of the recipients. */
  sendEmailToIds: readonly (string | number)[];
  /** Names of the recipients, if the parent component knows them. */
  recipientNames?: readonly string[];
  /** Selects the email template that the user starts from. */
  emailEventId: string;
  /** Whether users with the permission can choose another template for the email. */
  isEmailTemplate?: boolean;
  isTagsEnabled?: boolean;
  isICalenderEnabled?: boolean;
  /** Whether an invitation can have a date and times. */
  isShowAppointmentDateTimeFields?: boolean;
  /** Whether the recipients are employees, not applicants. */
  isEmployee?: boolean;
  isBroadcast?: boolean;
  /** Called once the message was sent. */
  onSent?: () => void;
  close: () => void;
}

/** Loads the popup for writing emails. While `load` isn't set, writing emails isn't offered. */
export const sendEmailSlot: {
  load?: () => Promise<{ default: ComponentType<SendEmailProps> }>;
} = {};
