import type { UploadedFileRecord } from '../documents/uploadedFiles';

type Id = string | number;

/** A placeholder in a message, which the service replaces with data about each recipient. */
export interface TagRecord {
  /** The name of the placeholder, which the message contains in braces. */
  name: string;
  description?: string;
  info_message?: string | null;
}

/** The calendar invitation that goes with a message. */
export interface InvitationRecord {
  ical_attachment_enabled?: boolean;
  /** Whether the user can choose to send the invitation as an appointment. */
  send_as_appointment_visible?: boolean;
  send_as_appointment?: boolean;
  summary?: string | null;
  description?: string | null;
}

/** The template of a message: its texts, and what the user can do with them. */
export interface NotificationTemplate {
  from_email_address?: string | null;
  subject?: string | null;
  /** The text of an email, as HTML. */
  message?: string | null;
  sms_message?: string | null;
  to?: string | null;
  /** The email addresses that the field for recipients contains at first. The user can change them. */
  to_email_address?: string | readonly string[] | null;
  /** The template's fixed recipients. Each email address may follow a name in quotes. */
  recipient_email_address?: readonly (string | null)[] | null;
  /** Whether the message also goes to the addresses in the recipients' accounts. */
  send_to_account_enabled?: boolean;
  manual_email_entries_allowed?: boolean;
  manual_email_entries_required?: boolean;
  manual_email_ids?: string | null;
  /** Whether the company can send emails. */
  email_func_available?: boolean;
  mailbox_func_available?: boolean;
  sms_func_available?: boolean;
  /** Whether messages with this template can be sent as emails. */
  email_enabled?: boolean;
  sms_enabled?: boolean;
  email_header_enabled?: boolean;
  email_footer_enabled?: boolean;
  ical_enabled?: boolean;
  ical?: InvitationRecord | null;
  attachments_enabled?: boolean;
  view_documents_allowed?: boolean;
  upload_documents_allowed?: boolean;
  max_attachment_size_mebibytes?: number | null;
  /** The address of a file that lists all placeholders for the message's text. */
  _links?: { download?: string } | null;
}

export interface TemplateConfig {
  view_email_templates?: boolean;
  view_broadcast_templates?: boolean;
  /** The link to the settings of the message templates. */
  _hcm_link?: unknown;
}

export interface TemplateOption {
  id: Id;
  display_name: string;
}

/** A request to send a message. It contains only the fields that the popup for the message shows. */
export interface NotificationTriggerRequest {
  to_email_address?: readonly string[];
  /** The id of a stored list of recipients, in place of `account_ids`. */
  keys_ref?: string;
  account_ids?: readonly Id[] | Id;
  from_email_address?: string | null;
  subject?: string | null;
  message?: string | null;
  sms_message?: string | null;
  sms_enabled?: boolean;
  email_enabled?: boolean;
  email_header_enabled?: boolean;
  email_footer_enabled?: boolean;
  ical?: Pick<InvitationRecord, 'description' | 'send_as_appointment' | 'summary'> & {
    start_datetime?: string;
    end_datetime?: string;
  };
  additional_properties: {
    doc_ids: readonly Id[];
    interview_ids?: unknown;
    jobreq_id?: Id;
    jobapplication_ids?: readonly Id[];
    manual_email_ids?: string | null;
  };
  send_later?: true;
  send_time?: string;
  to?: string | null;
}

/** The result of sending a message. */
export interface NotificationTriggerAnswer {
  employee_count?: number;
  warning?: { text?: string } | null;
  severity?: string;
  text?: string;
}

export interface ListAnswer<Item> {
  items?: Item[] | null;
}

export type Resumes = UploadedFileRecord[];
