import type { ComponentType } from 'react';

export interface SendEmailProps {
  sendEmailToIds: readonly (string | number)[];
  /** Selects the template that the message begins with. */
  emailEventId: string;
  isEmailTemplate?: boolean;
  isShowAppointmentDateTimeFields?: boolean;
  isTagsEnabled?: boolean;
  isICalenderEnabled?: boolean;
  isEmployee?: boolean;
  isBroadcast?: boolean;
  close: () => void;
}

/** The popup to write emails in, filled in by the part that has it. Without it nobody is written to. */
export const sendEmailSlot: {
  load?: () => Promise<{ default: ComponentType<SendEmailProps> }>;
} = {};
