import type { SendEmailProps } from '../../../../components/employeeLinks/sendEmailSlot';
import type { ShownInPopup } from '../../../../components/popups/ViewPopupService';

type Id = string | number;

/** The selected employees' records, or the id of a stored selection of all rows of a report. */
export type ChosenEmployees = readonly object[] | string | null;

/** The recipients of a message, and what the message may contain. */
export interface SendEmailPopupProps extends Omit<Partial<SendEmailProps>, 'close'>, ShownInPopup {
  /** The recipient, if there is no list of recipients. */
  accountId?: Id;
  /** Whether the applicants' resumes are sent to addresses that the user types. */
  isSendSelected?: boolean;
  /** Whether the message is about an interview and has a single recipient. */
  isSendSelectedInterviews?: boolean;
  interviewsId?: unknown;
  fullName?: string;
  emailIds?: readonly { value?: string | null }[];
  /** The applicant to whom a job offer is sent. */
  applicantName?: { display_name?: string };
  jobReqId?: Id;
  jobApplicationIds?: readonly Id[];
  /** The URL of a job to apply for. At first, the message contains only a link to it, no template text. */
  defaultMessageText?: string;
  isOfferLetterSubmitted?: boolean;
  offerLetterDocument?: { id: Id; display_name: string };
  /** Whether the user can type further email addresses, if the message's template allows it. */
  isManualEmailIds?: boolean;
  /** Whether the user selects the message's recipients in the popup. */
  isEmployeeLookupEnabled?: boolean;
  selectedEmployees?: ChosenEmployees;
  /** The type of the documents that can be attached to the message. */
  documentType?: string;
}
