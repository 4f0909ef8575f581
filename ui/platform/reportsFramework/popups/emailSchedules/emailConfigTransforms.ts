import type { ReportEmailSettings } from '../../../services/reports/reportViewRecords';
import { companyToday } from '../../model/companyClock';
import { EXPIRATION_TYPES } from '../schedule/expirationOptions';
import {
  type EditableEmailConfig,
  EMAIL_SCHEDULE_NAME_MAX_LENGTH,
  EMAIL_SCHEDULE_TYPES,
  type EmailConfig,
  type EmailRecipients,
  type EmailScheduleType,
  getDefaultExpirationDate,
} from './emailConfigs';

const NEW_ROWS_LIMIT = 200;

/** The defaults for `proposeEmailConfig`: a schedule that sends the view to the user on weekdays. */
export function createDefaultEmailConfig(
  formatTypes: ReportEmailSettings['format_types'] = [],
): EditableEmailConfig {
  const [format] = formatTypes;
  return {
    name: '',
    description: '',
    title: '',
    body: '',
    from_email: '',
    active: true,
    schedule: {
      type: EMAIL_SCHEDULE_TYPES.WEEKDAYS,
      days: ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY'],
      time: '',
      execute_date: companyToday(),
    },
    recipients: { me: true, emails: [''] },
    rows_max_limit: NEW_ROWS_LIMIT,
    min_rows_to_send: 1,
    run_as: 'RECIPIENT',
    show_header_footer: true,
    expiration_date: getDefaultExpirationDate(),
    expiration_type: EXPIRATION_TYPES.EXPIRABLE,
    ...(format && { attachment: { format: format.type } }),
  };
}

/** The schedule that is proposed to the user: named after the view, and sent on Monday mornings. */
export function proposeEmailConfig(
  viewName = '',
  formatTypes?: ReportEmailSettings['format_types'],
): EditableEmailConfig {
  const config = createDefaultEmailConfig(formatTypes);
  const name = viewName.slice(0, EMAIL_SCHEDULE_NAME_MAX_LENGTH);
  return { ...config, name, schedule: { ...config.schedule, days: ['MONDAY'], time: '08:00' } };
}

const toDay = (text: string) => Temporal.PlainDate.from(text);

export function toEditorEmailConfig(config: EmailConfig): EditableEmailConfig {
  const { recipients, schedule, expiration_date: expires } = config;
  return {
    ...config,
    recipients: {
      ...recipients,
      emails: recipients?.emails?.length ? recipients.emails : [''],
    },
    expiration_date: expires === undefined ? getDefaultExpirationDate() : expires && toDay(expires),
    schedule: {
      ...schedule,
      execute_date: schedule.execute_date ? toDay(schedule.execute_date) : companyToday(),
    },
  } as EditableEmailConfig;
}

/** Whether schedules of this type have an expiration date. A schedule that runs once needs none. */
export const hasExpiration = (type: EmailScheduleType) => type !== EMAIL_SCHEDULE_TYPES.RUN_ONCE;

export function hasRecipient({ me, account, group, emails = [] }: EmailRecipients) {
  return Boolean(me || account || group?.id || emails.some(Boolean));
}

/** Converts an edited schedule for the service: without empty recipients and fields of other types. */
export function toWireEmailConfig(config: EditableEmailConfig): EmailConfig {
  const { recipients, schedule, expiration_date, expiration_type = null } = config;
  const { group, ...others } = recipients;
  const { days, days_profile, execute_date, ...timing } = schedule;
  const isEndless = expiration_type === EXPIRATION_TYPES.NEVER_EXPIRE;
  const isExpiring = hasExpiration(schedule.type);
  const day = execute_date?.toString();
  return {
    ...config,
    recipients: {
      ...others,
      emails: recipients.emails.filter(Boolean),
      ...(group?.id && { group }),
    },
    schedule: {
      ...timing,
      // If the client doesn't know the schedule's type, the fields of all types are sent.
      ...({
        WEEKDAYS: { days },
        DAYS_PROFILE: { days_profile },
        RUN_ONCE: { execute_date: day },
      }[schedule.type] ?? { days, days_profile, execute_date: day }),
    },
    expiration_date: isExpiring && !isEndless ? (expiration_date?.toString() ?? null) : null,
    expiration_type: isExpiring ? expiration_type : null,
  };
}
