import type { SendEmailProps } from '../../../../components/employeeLinks/sendEmailSlot';
import type { ShownInPopup } from '../../../../components/popups/ViewPopupService';

type Id = string | number;

/** Records of employees; or, when all of a report were chosen, the name of a set of the service. */
export type ChosenEmployees = readonly object[] | string | null;

/** To whom a message goes, and what may go with it. */
export interface SendEmailPopupProps extends Omit<Partial<SendEmailProps>, 'close'>, ShownInPopup {
  /** The recipient where there is no list. */
  accountId?: Id;
  /** Sends the applicants' resumes to addresses that are typed. */
  isSendSelected?: boolean;
  /** A message about an interview, to one person. */
  isSendSelectedInterviews?: boolean;
  interviewsId?: unknown;
  fullName?: string;
  emailIds?: readonly { value?: string | null }[];
  /** Whom an offer is for. */
  applicantName?: { display_name?: string };
  jobReqId?: Id;
  jobApplicationIds?: readonly Id[];
  /** The address of a job to apply for. */
  defaultMessageText?: string;
  isOfferLetterSubmitted?: boolean;
  offerLetterDocument?: { id: Id; display_name: string };
  /** Further addresses can be typed, where the template allows it. */
  isManualEmailIds?: boolean;
  /** Employees are chosen in the popup. */
  isEmployeeLookupEnabled?: boolean;
  selectedEmployees?: ChosenEmployees;
  /** The kind of documents that can go along. */
  documentType?: string;
}
