import { localize } from '@tovu/i18n';
import { formatPattern, getDateLocale } from '../../../core/dates/datePatterns';
import { toIntlLocale } from '../../../core/i18n/toIntlLocale';
import { joinLabel } from '../../../core/text/punctuation';
import type { AccountTimezone, EinRecord, PunchButton } from '../../../core/user/PunchConfig';
import type { UserConfig } from '../../../core/user/UserConfig';
import { UserConfigTransform } from '../../../core/user/UserConfigTransform';

/** A punch in the format that the device stores and the company's site takes over. */
export interface OfflinePunch {
  /** The `type` of the punch button. */
  raw_type: string;
  /** The wall time where the punch counts, with that zone's offset: "2024-03-01T08:05:09.120-05:00". */
  timestamp: string;
  ein_id?: number;
  /** The cost center selected in each field, if the punch changes the cost centers. */
  cost_centers?: { index: number; value: { name: string; id: number } }[];
  latitude?: number;
  longitude?: number;
  custom_punch_button_id?: number | string;
}

export interface Attendance {
  status?: string;
  /** Whether the user was clocked in when the phone went offline. A missing value counts as `false`. */
  clocked_in?: boolean;
}

const STATUS_TEXTS: Record<string, string> = {
  PUNCH_IN: 'offline.clock.clockInMessage',
  PUNCH_OUT: 'offline.clock.clockOutMessage',
  CHANGE_CCS: 'offline.clock.changeCCMessage',
};

export function userPunches(punches?: OfflinePunch[] | null) {
  return punches ?? [];
}

/** Whether the phone's punch clock can show a stored punch. Punches that it can't show are sent, too. */
export function isReadable(punch: OfflinePunch) {
  try {
    return Boolean(getWallTime(punch)) && (punch.cost_centers ?? []).every(({ value }) => value.id);
  } catch {
    return false;
  }
}

/** Whether the user may punch without a network. */
export function offlinePunches({ punchConfig: config }: UserConfig) {
  return Boolean(config?.punch_offline && config.buttons?.length);
}

/** The buttons of the offline clock, all active. Empty if the user may not punch offline. */
export function punchConfig(userConfig: UserConfig): PunchButton[] {
  if (!offlinePunches(userConfig)) return [];
  return (userConfig.punchConfig?.buttons ?? []).map((button) => ({ ...button, state: '' }));
}

/** The zone in which a punch counts: the employer's, else the user's, else the phone's. */
export function userZone({ timezone }: UserConfig, ein?: EinRecord | null): AccountTimezone {
  const stored = [ein?._account_timezone, timezone];
  return (
    stored.find((zone) => zone && Number.isFinite(getOffset(zone))) ?? {
      name: Temporal.Now.timeZoneId(),
    }
  );
}

/**
 * The time zone's offset from UTC at a given moment, in ms. The stored offset may be outdated after a change
 * to or from daylight saving, so it is used only if the phone doesn't know the time zone's name.
 */
export function getOffset(
  { name, current_offset }: AccountTimezone,
  instant = Temporal.Now.instant(),
) {
  try {
    if (name) return instant.toZonedDateTimeISO(name).offsetNanoseconds / 1e6;
  } catch {
    console.debug(`This phone knows no time zone "${name}".`);
  }
  return current_offset;
}

/** The wall time at an offset from UTC in ms. */
export function userNow(offset = 0, instant = Temporal.Now.instant()) {
  return instant.add({ milliseconds: offset }).toZonedDateTimeISO('UTC').toPlainDateTime();
}

/** The current date and time, in the parts that the clock shows. */
export function userTime(isAmPm = false, offset = 0) {
  const now = userNow(offset);
  return {
    date: now.toLocaleString(toIntlLocale(getDateLocale()), {
      weekday: 'long',
      month: 'short',
      day: 'numeric',
    }),
    hrs: formatPattern(now, isAmPm ? 'hh' : 'HH'),
    mins: formatPattern(now, 'mm'),
    ampm: isAmPm ? formatPattern(now, 'A') : '',
  };
}

/** The format of times in status texts. Only in English does the day of the week follow the time. */
export function userTimeFormat({ user }: UserConfig) {
  const time = user?.locale?.time_of_day_am_pm ? 'h:mm a' : 'HH:mm';
  const locale = getDateLocale();
  if (locale.startsWith('en')) return `${time} dddd`;
  return `dddd, ${time}${locale.startsWith('de') && time === 'HH:mm' ? ' [Uhr]' : ''}`;
}

/** Creates a punch of a given kind and time. The values in `fields` overwrite the punch's own. */
export function createPunch(
  kind: string,
  userConfig: UserConfig,
  ein?: EinRecord | null,
  fields: Partial<OfflinePunch> = {},
  instant = Temporal.Now.instant(),
): OfflinePunch {
  const current_offset = getOffset(userZone(userConfig, ein), instant) ?? 0;
  const { timestamp_offset } = UserConfigTransform.timezone({ current_offset });
  const time = userNow(current_offset, instant).toString({ smallestUnit: 'millisecond' });
  return {
    raw_type: kind,
    timestamp: time + timestamp_offset,
    ...(ein?.id && { ein_id: ein.id }),
    ...fields,
  };
}

/** Creates the punch for a button, which may be a button that the company has defined itself. */
export function createCustomPunch(
  { type, config }: PunchButton,
  userConfig: UserConfig,
  ein?: EinRecord | null,
  fields?: Partial<OfflinePunch>,
  instant?: Temporal.Instant,
): OfflinePunch {
  const id = config?.custom_punch_button_id;
  const punch = createPunch(type, userConfig, ein, fields, instant);
  return id ? { ...punch, custom_punch_button_id: id } : punch;
}

/** Describes the user's latest punch on this phone, or the status from before the phone went offline. */
export function attendanceStatus(
  userConfig: UserConfig,
  punches?: OfflinePunch[] | null,
  attendance?: Attendance | null,
) {
  if (!offlinePunches(userConfig)) return '';
  const latest = punches?.at(-1);
  return latest ? getStatusMessage(latest, userConfig) : (attendance?.status ?? '');
}

/** The kind of punch that a user at work makes next, or `undefined` if the user isn't at work. */
export function getNextKind(punches: OfflinePunch[], attendance?: Attendance | null) {
  // Skips other punches, such as breaks, which don't tell whether the user is at work.
  const latest = punches.findLast(({ raw_type }) => raw_type in STATUS_TEXTS);
  const isAtWork = latest ? latest.raw_type !== 'PUNCH_OUT' : attendance?.clocked_in;
  return isAtWork ? 'PUNCH_OUT' : undefined;
}

export function getStatusMessage(punch: OfflinePunch, userConfig: UserConfig) {
  const time = formatPattern(getWallTime(punch), userTimeFormat(userConfig));
  const key = STATUS_TEXTS[punch.raw_type];
  if (key) return localize(key, [time]);
  const button = userConfig.punchConfig?.buttons?.find(
    ({ type, config }) =>
      type === punch.raw_type && config?.custom_punch_button_id === punch.custom_punch_button_id,
  );
  return button?.label
    ? joinLabel(button.label, time)
    : localize('offline.clock.clockMessage', [time]);
}

/** The local time of a punch, without its offset. */
function getWallTime({ timestamp }: OfflinePunch) {
  return Temporal.PlainDateTime.from(timestamp.slice(0, 23));
}
