/*
 * Translates between the service's record of a schedule and the values that the popup edits.
 * `readSchedule` finds the target and returns a partial preset for it, the open functions fill its
 * gaps with defaults, and the store functions build a whole record again. The expiration takes a
 * path of its own: presets carry it as stored, opening converts it, and the caller passes it to
 * the store functions already converted back.
 */
import type { ReportSchedule } from '../../../services/reports/reportViewRecords';
import type { ReportState } from '../../model/ReportState';
import type { DaysProfile } from '../emailSchedules/DaysProfilesService';
import { type ExpirationFields, readExpiration, type StoredExpiration } from './expirationOptions';
import {
  SCHEDULE_BY,
  SCHEDULE_TARGETS,
  type ScheduleBy,
  type ScheduleTarget,
} from './scheduleConstants';

/** The schedule by which the service runs a report and exports its rows, in the service's format. */
export interface StoredSchedule extends ReportSchedule {
  days?: string[] | null;
  /** The times of day at which the report runs: five entries, `null` where no time is set. */
  times?: (string | null)[] | null;
  /**
   * Used instead of `times` when a delivery runs every few hours. `readSchedule` goes by this
   * field alone to tell the two ways apart.
   */
  interval?: { interval: number; start: string; end: string } | null;
  days_profile?: DaysProfile | null;
  /** Set only if files are sent to a delivery destination. */
  delivery_config?: {
    destination_id?: number | string;
    file_name?: string;
    file_extension?: string;
    num_copies?: number;
    show_header?: boolean;
  } | null;
  expiration_date?: string | null;
  expiration_type?: string | null;
}

export interface MyCompletedReportsSchedule extends ExpirationFields {
  days: string[];
  times: (string | null)[];
}

/**
 * Holds the values for both ways of scheduling side by side. `scheduleBy` decides which of them
 * are stored: `time`, or the three interval fields.
 */
export interface DeliveryDestinationSchedule extends ExpirationFields {
  fileName: string;
  daysProfile?: DaysProfile;
  scheduleBy: ScheduleBy;
  time: string;
  destinationId?: number | string;
  fileExtension?: string;
  numCopies: number;
  intervalHours: number;
  intervalStartTime: string;
  intervalEndTime: string;
  isShowHeaderFooter: boolean;
}

/** The stored values with which the schedule popup starts. */
export type MyCompletedReportsPreset = Partial<Pick<MyCompletedReportsSchedule, 'days' | 'times'>> &
  StoredExpiration;
/**
 * The expiration fields are left out and replaced by their stored form, because they are converted
 * only when the schedule is opened.
 */
export type DeliveryDestinationPreset = Partial<
  Omit<DeliveryDestinationSchedule, keyof ExpirationFields>
> &
  StoredExpiration;

/**
 * Builds a new array on each call, so changing one schedule's times can't affect another's.
 */
export const createEmptyScheduleTimes = (): (string | null)[] => Array(5).fill(null);

type ScheduleOfReport = Pick<
  ReportState,
  | 'schedule'
  | 'name'
  | 'exportSettings'
  | 'isMyCompletedReportsSchedulable'
  | 'isDeliveryDestinationsSchedulable'
>;

/**
 * Converts a stored schedule for the popup. If its target is no longer offered, the popup starts with an
 * empty schedule. `isScheduleEnabled` is `undefined` only if the view has no schedule.
 */
export function readSchedule({ name: fileName = '', ...report }: ScheduleOfReport) {
  // The cast changes only the type. Nothing checks at run time that the record has these fields.
  const schedule = report.schedule as StoredSchedule | null | undefined;
  const config = schedule?.delivery_config;
  const expiration = {
    expirationDate: schedule?.expiration_date,
    expirationType: schedule?.expiration_type,
  };
  let currentScheduleOption: ScheduleTarget | undefined;
  let myCompletedReportsSchedule: MyCompletedReportsPreset = {};
  let deliveryDestinationSchedule: DeliveryDestinationPreset = { fileName };
  // The record has no field for its target: `delivery_config` tells it. Both branches test it, so
  // a delivery schedule whose target isn't offered isn't mistaken for one of completed reports.
  if (schedule && config && report.isDeliveryDestinationsSchedulable) {
    const { interval, times, days_profile } = schedule;
    currentScheduleOption = SCHEDULE_TARGETS.DELIVERY_DESTINATION;
    // An empty stored file name gives way to the view's name. Only the first time is read, and
    // `null` becomes `undefined` so that the defaults apply on opening.
    deliveryDestinationSchedule = {
      ...expiration,
      fileName: config.file_name || fileName,
      daysProfile: days_profile ?? undefined,
      fileExtension: config.file_extension,
      numCopies: config.num_copies,
      destinationId: config.destination_id,
      isShowHeaderFooter: config.show_header,
      ...(interval
        ? {
            scheduleBy: SCHEDULE_BY.HOUR_INTERVALS,
            intervalHours: interval.interval,
            intervalStartTime: interval.start,
            intervalEndTime: interval.end,
          }
        : { scheduleBy: SCHEDULE_BY.SPECIFIC_TIME, time: times?.[0] ?? undefined }),
    };
  } else if (schedule && !config && report.isMyCompletedReportsSchedulable) {
    currentScheduleOption = SCHEDULE_TARGETS.MY_COMPLETED_REPORTS;
    const { days, times } = schedule;
    myCompletedReportsSchedule = {
      ...expiration,
      days: days ?? undefined,
      times: times ?? undefined,
    };
  }
  // `isScheduleEnabled` follows the stored record even if its target isn't offered, so it can be
  // true while `currentScheduleOption` is `undefined`.
  return {
    currentScheduleOption,
    isScheduleEnabled: schedule ? schedule.enabled === true : undefined,
    myCompletedReportsSchedule,
    myCompletedReportsConfig: { isAvailable: report.isMyCompletedReportsSchedulable },
    deliveryDestinationSchedule,
    deliveryDestinationConfig: {
      isAvailable: report.isDeliveryDestinationsSchedulable,
      exportTypes: report.exportSettings.export_types,
    },
  };
}

/**
 * The defaults replace `undefined` but not `null`, which is why `readSchedule` converts it. The
 * times are brought to five entries: `['07:00']` gets four `null`s after it, and a sixth entry
 * would be dropped.
 */
export const openMyCompletedReports = ({
  days = [],
  times = [],
  ...expiration
}: MyCompletedReportsPreset): MyCompletedReportsSchedule => ({
  days,
  times: createEmptyScheduleTimes().map((_, index) => times[index] ?? null),
  ...readExpiration(expiration),
});

/**
 * Only missing values get a default. A stored 0, `false` or empty string is kept, because `??`
 * passes over nothing but `null` and `undefined`.
 */
export const openDeliveryDestination = (
  preset: DeliveryDestinationPreset,
  defaults: Pick<DeliveryDestinationSchedule, 'destinationId' | 'fileExtension'>,
): DeliveryDestinationSchedule => ({
  fileName: preset.fileName ?? '',
  daysProfile: preset.daysProfile,
  scheduleBy: preset.scheduleBy ?? SCHEDULE_BY.SPECIFIC_TIME,
  time: preset.time ?? '',
  destinationId: preset.destinationId ?? defaults.destinationId,
  fileExtension: preset.fileExtension ?? defaults.fileExtension,
  numCopies: preset.numCopies ?? 1,
  intervalHours: preset.intervalHours ?? 1,
  intervalStartTime: preset.intervalStartTime ?? '',
  intervalEndTime: preset.intervalEndTime ?? '',
  isShowHeaderFooter: preset.isShowHeaderFooter ?? false,
  ...readExpiration(preset),
});

type Expiration = Pick<StoredSchedule, 'expiration_date' | 'expiration_type'>;

/**
 * The `null` in `delivery_config` is what makes `readSchedule` take the record for completed
 * reports. A time that was emptied to `''` is stored as `null` and keeps its place among the five.
 */
export const storeMyCompletedReports = (
  enabled: boolean,
  { days, times }: MyCompletedReportsSchedule,
  expiration: Expiration,
): StoredSchedule => ({
  delivery_config: null,
  days_profile: null,
  enabled,
  days,
  times: times.map((time) => time || null),
  ...expiration,
});

/**
 * Writes both `times` and `interval`, one of them as `null`, so a change from one way of
 * scheduling to the other leaves no old values behind. The days come from the days profile, so
 * `days` is `null`.
 */
export function storeDeliveryDestination(
  enabled: boolean,
  schedule: DeliveryDestinationSchedule,
  expiration: Expiration,
): StoredSchedule {
  const isByHours = schedule.scheduleBy === SCHEDULE_BY.HOUR_INTERVALS;
  // Dropping the first of five entries leaves four `null`s. A time of 08:00 is thus stored as
  // `['08:00', null, null, null, null]`.
  const [, ...otherTimes] = createEmptyScheduleTimes();
  return {
    days: null,
    enabled,
    delivery_config: {
      destination_id: schedule.destinationId,
      file_name: schedule.fileName,
      file_extension: schedule.fileExtension,
      num_copies: schedule.numCopies,
      show_header: schedule.isShowHeaderFooter,
    },
    days_profile: schedule.daysProfile ?? null,
    times: isByHours ? null : [schedule.time, ...otherTimes],
    interval: isByHours
      ? {
          interval: schedule.intervalHours,
          start: schedule.intervalStartTime,
          end: schedule.intervalEndTime,
        }
      : null,
    ...expiration,
  };
}
