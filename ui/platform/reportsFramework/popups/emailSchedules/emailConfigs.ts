import { localize } from '@tovu/i18n';
import { companyToday } from '../../model/companyClock';
import {
  describeDaysAhead,
  EXPIRATION_TYPES,
  type ExpirationType,
} from '../schedule/expirationOptions';
import type { DaysProfile } from './DaysProfilesService';
import type { ChosenGroup } from './GroupsLookup';
import './texts';

export const EMAIL_SCHEDULE_TYPES = {
  WEEKDAYS: 'WEEKDAYS',
  DAYS_PROFILE: 'DAYS_PROFILE',
  RUN_ONCE: 'RUN_ONCE',
} as const;
export type EmailScheduleType = keyof typeof EMAIL_SCHEDULE_TYPES;

/** Text keys of the schedule types, in the order in which the types are offered. */
export const SCHEDULE_TYPE_LABELS: Record<EmailScheduleType, string> = {
  WEEKDAYS: 'reports.weekdays',
  DAYS_PROFILE: 'reports.daysProfile',
  RUN_ONCE: 'reports.runOnce',
};

export const RUN_AS_OPTIONS = {
  RECIPIENT: 'reports.recipientsPermissions',
  OWNER: 'reports.myPermissions',
} as const;

interface EmailScheduleTime<Day> {
  type: EmailScheduleType;
  days?: string[];
  days_profile?: DaysProfile;
  /** The time of day at which the email is sent, as HH:mm. */
  time?: string;
  execute_date?: Day | null;
}

export interface EmailRecipients {
  me?: boolean;
  account?: { account_id: number | string; display_name?: string };
  group?: ChosenGroup;
  emails?: string[];
}

interface EmailConfigBase<Day> {
  id?: number;
  name: string;
  description?: string;
  active: boolean;
  title?: string;
  body?: string;
  from_email?: string;
  attachment?: { format: string; password?: string };
  schedule: EmailScheduleTime<Day>;
  recipients: EmailRecipients;
  run_as: keyof typeof RUN_AS_OPTIONS;
  show_header_footer?: boolean;
  rows_max_limit: number | null;
  min_rows_to_send?: number | null;
  expiration_date?: Day | null;
  expiration_type?: ExpirationType | null;
  /** When the schedule was created: an ISO date with its time, such as "2027-01-15T08:00:00Z". */
  created?: string;
  _links?: { days_block_profiles?: unknown };
}

/** An email schedule of a view, as the service has it: days are YYYY-MM-DD. */
export type EmailConfig = EmailConfigBase<string>;

/** An email schedule while the user edits it. `emails` has at least one address, which may be empty. */
export interface EditableEmailConfig extends EmailConfigBase<Temporal.PlainDate> {
  recipients: EmailRecipients & { emails: string[] };
}

export interface EmailConfigsResponse {
  email_configs: EmailConfig[];
  /** Whether the user may create schedules that never expire. */
  show_never_expire_option?: boolean;
}

/** Ids of the options for a schedule's expiration. The service doesn't know them. */
export const EXPIRY = { QUARTER: '0', YEAR: '1', SPECIFIC_DATE: '2', NEVER: '3' } as const;

export interface EmailScheduleExpirationOption {
  id: string;
  display_name: string;
  date?: Temporal.PlainDate;
  type: ExpirationType;
}

export function buildEmailScheduleExpirationOptions(): EmailScheduleExpirationOption[] {
  const ahead = (id: string, days: number) => {
    const { label, ...option } = describeDaysAhead(days);
    return { id, display_name: label, ...option };
  };
  return [
    ahead(EXPIRY.QUARTER, 90),
    ahead(EXPIRY.YEAR, 365),
    {
      id: EXPIRY.SPECIFIC_DATE,
      display_name: localize('reports.specificDate'),
      type: EXPIRATION_TYPES.EXPIRABLE,
    },
    {
      id: EXPIRY.NEVER,
      display_name: localize('reports.neverExpires'),
      type: EXPIRATION_TYPES.NEVER_EXPIRE,
    },
  ];
}

export const getDefaultExpirationDate = () => companyToday().add({ days: 90 });

export const EMAIL_SCHEDULE_NAME_MAX_LENGTH = 75;
export const EMAIL_SCHEDULE_PASSWORD_MAX_LENGTH = 50;
export const DEFAULT_EMAIL_SCHEDULE_ROW_LIMIT = 3500;
export const MIN_ROWS_MAX_LIMIT = 1;
const ROW_LIMIT_10K = 10_000;
const ROW_LIMIT_20K = 20_000;

/** The highest number of rows in a file of each format. Other formats have no limit of their own. */
const FORMAT_ROW_LIMITS: Record<string, number | undefined> = {
  HTML: ROW_LIMIT_10K,
  HtmlPaged: ROW_LIMIT_10K,
  PDF: ROW_LIMIT_10K,
  Excel: ROW_LIMIT_20K,
  Xlsx: ROW_LIMIT_20K,
  GoogleSheets: ROW_LIMIT_20K,
};

/** The only file format that can be locked with a password. */
export const LOCKABLE_FORMAT = 'PDF';

/** The highest number of rows that can be sent in a format, with a label such as "10000 - PDF". */
export function getRowLimit(
  screenLimit: number,
  format?: { type: string; display_name: string },
): { max: number; label: string } {
  const own = format && FORMAT_ROW_LIMITS[format.type];
  return own && own < screenLimit
    ? { max: own, label: `${own} - ${format.display_name}` }
    : { max: screenLimit, label: String(screenLimit) };
}

/**
 * The key of the tooltip that says how many rows a PDF file or a spreadsheet can hold. `undefined` if the
 * user may only send fewer rows.
 */
export function getRowLimitTooltip(screenLimit: number) {
  if (screenLimit >= ROW_LIMIT_20K) return 'reports.emailScheduleRowLimitTooltip20k';
  return screenLimit >= ROW_LIMIT_10K ? 'reports.emailScheduleRowLimitTooltip10k' : undefined;
}

/** Changes a schedule's file format, and lowers the row limit if the new format allows fewer rows. */
export const withFormat = (config: EditableEmailConfig, format: string): EditableEmailConfig => ({
  ...config,
  attachment: { ...config.attachment, format },
  rows_max_limit:
    config.rows_max_limit &&
    Math.min(config.rows_max_limit, FORMAT_ROW_LIMITS[format] ?? Number.POSITIVE_INFINITY),
});
