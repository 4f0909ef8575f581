import { localize } from '@tovu/i18n';
import './texts';

/** Where the reports of a schedule are sent. */
export const SCHEDULE_TARGETS = {
  MY_COMPLETED_REPORTS: 'MY_COMPLETED_REPORTS',
  DELIVERY_DESTINATION: 'DELIVERY_DESTINATION',
} as const;
export type ScheduleTarget = keyof typeof SCHEDULE_TARGETS;

export const SCHEDULE_BY = {
  SPECIFIC_TIME: 'SPECIFIC_TIME',
  HOUR_INTERVALS: 'HOUR_INTERVALS',
} as const;
export type ScheduleBy = keyof typeof SCHEDULE_BY;

export const buildScheduleByOptions = () => [
  { label: localize('reports.specificTime'), value: SCHEDULE_BY.SPECIFIC_TIME },
  { label: localize('reports.hourIntervals'), value: SCHEDULE_BY.HOUR_INTERVALS },
];

export const INTERVAL_HOURS_OPTIONS = [1, 2, 3].map((value) => ({ label: String(value), value }));

export const SCHEDULE_TIME_FIELDS = {
  /** How many times of day the user can enter. The service stores up to five. */
  TIME_FIELD_NUMBER: 3,
  TIME_FIELD_REQUIRED_INDEX: 0,
} as const;

export const SCHEDULE_FILE_NAME_LIMITS = {
  FILE_NAME_FIELD_MIN_LENGTH: 3,
  FILE_NAME_FIELD_MAX_LENGTH: 120,
} as const;
