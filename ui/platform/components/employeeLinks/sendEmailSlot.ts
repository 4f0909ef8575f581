import type { ComponentType } from 'react';

export interface SendEmailProps {
  /** Accounts of the recipients. */
  sendEmailToIds: readonly (string | number)[];
  /** Selects the template that the message begins with. */
  emailEventId: string;
  /** Another template can be picked, if the user may. */
  isEmailTemplate?: boolean;
  isTagsEnabled?: boolean;
  isICalenderEnabled?: boolean;
  /** An invitation can have a date and times. */
  isShowAppointmentDateTimeFields?: boolean;
  /** The recipients are employees, not applicants. */
  isEmployee?: boolean;
  isBroadcast?: boolean;
  close: () => void;
}

/** The popup to write emails in, filled in by the part that has it. Without it nobody is written to. */
export const sendEmailSlot: {
  load?: () => Promise<{ default: ComponentType<SendEmailProps> }>;
} = {};
