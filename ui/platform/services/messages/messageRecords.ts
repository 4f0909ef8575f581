import type { UploadedFileRecord } from '../documents/uploadedFiles';

type Id = string | number;

/** A place in a message that the service fills with what it knows about each recipient. */
export interface TagRecord {
  /** What stands in the message, in braces. */
  name: string;
  description?: string;
  info_message?: string | null;
}

/** The invitation that goes with a message. */
export interface InvitationRecord {
  ical_attachment_enabled?: boolean;
  /** Whether people are asked if it is an appointment. */
  send_as_appointment_visible?: boolean;
  send_as_appointment?: boolean;
  summary?: string | null;
  description?: string | null;
}

/** What a message begins with: its texts, and what may be done with them. */
export interface NotificationTemplate {
  from_email_address?: string | null;
  subject?: string | null;
  /** Markup. */
  message?: string | null;
  sms_message?: string | null;
  to?: string | null;
  /** For messages to addresses that are typed. */
  to_email_address?: string | readonly string[] | null;
  /** Each an address, or a name in quotes before one. */
  recipient_email_address?: readonly (string | null)[] | null;
  /** Those of the recipients' accounts are added. */
  send_to_account_enabled?: boolean;
  manual_email_entries_allowed?: boolean;
  manual_email_entries_required?: boolean;
  manual_email_ids?: string | null;
  /** The ways that the company has. */
  email_func_available?: boolean;
  mailbox_func_available?: boolean;
  sms_func_available?: boolean;
  /** Those that this template takes. */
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
  /** Where a list of all tags can be downloaded. */
  _links?: { download?: string } | null;
}

export interface TemplateConfig {
  view_email_templates?: boolean;
  view_broadcast_templates?: boolean;
  /** Leads to the templates' settings. */
  _hcm_link?: unknown;
}

export interface TemplateOption {
  id: Id;
  display_name: string;
}

/** A message on its way. What is absent isn't sent. */
export interface NotificationTriggerRequest {
  to_email_address?: readonly string[];
  /** The name of a set of employees that the service keeps. */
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

/** What became of a message. */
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
