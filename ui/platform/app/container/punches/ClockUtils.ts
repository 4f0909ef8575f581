import { localize } from '@tovu/i18n';
import { formatPattern, getDateLocale } from '../../../core/dates/datePatterns';
import { toIntlLocale } from '../../../core/i18n/toIntlLocale';
import type { AccountTimezone, EinRecord, PunchButton } from '../../../core/user/PunchConfig';
import type { UserConfig } from '../../../core/user/UserConfig';
import { UserConfigTransform } from '../../../core/user/UserConfigTransform';

/** A punch as the device keeps it and the company's site takes it over. */
export interface OfflinePunch {
  /** The `type` of its button. */
  raw_type: string;
  /** The wall time where the punch counts, with that zone's offset: "2024-03-01T08:05:09.120-05:00". */
  timestamp: string;
  ein_id?: number;
  /** Of a change of cost centers: the choice for each prompt. */
  cost_centers?: { index: number; value: { name: string; id: number } }[];
  latitude?: number;
  longitude?: number;
  custom_punch_button_id?: number | string;
}

export interface Attendance {
  status?: string;
  /** Whether the user was at work; not every site tells. */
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

/** Whether the clock can show what is stored as a punch; the company's site gets it all the same. */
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

/** The buttons of the clock, all of them active. */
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
 * From UTC at that moment, in ms. Clocks may have changed since the record was stored, so its offset only
 * counts for a zone that the phone doesn't know by name.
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

/** What the clock shows. */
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

/** The pattern of the time in status texts: only English names the day behind it. */
export function userTimeFormat({ user }: UserConfig) {
  const time = user?.locale?.time_of_day_am_pm ? 'hh:mm a' : 'HH:mm';
  const locale = getDateLocale();
  if (locale.startsWith('en')) return `${time} dddd`;
  return `dddd, ${time}${locale.startsWith('de') && time === 'HH:mm' ? ' [Uhr]' : ''}`;
}

/** A punch of the kind, made at the instant. The further fields win. */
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

/** The same for a button, which may be one of the company's own. */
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

/** What the user last did: here, or before the network was gone. */
export function attendanceStatus(
  userConfig: UserConfig,
  punches?: OfflinePunch[] | null,
  attendance?: Attendance | null,
) {
  if (!offlinePunches(userConfig)) return '';
  const latest = punches?.at(-1);
  return latest ? getStatusMessage(latest, userConfig) : (attendance?.status ?? '');
}

/** The kind of punch that comes next for somebody at work; nothing for others. */
export function getNextKind(punches: OfflinePunch[], attendance?: Attendance | null) {
  // Breaks and the like leave open whether one is there.
  const latest = punches.findLast(({ raw_type }) => raw_type in STATUS_TEXTS);
  const isAtWork = latest ? latest.raw_type !== 'PUNCH_OUT' : attendance?.clocked_in;
  return isAtWork ? 'PUNCH_OUT' : undefined;
}

export function getStatusMessage(punch: OfflinePunch, userConfig: UserConfig) {
  const time = getWallTime(punch);
  const key = STATUS_TEXTS[punch.raw_type] ?? 'offline.clock.clockMessage';
  return localize(key, [formatPattern(time, userTimeFormat(userConfig))]);
}

/** Without its offset: the time on the wall where the punch was made. */
function getWallTime({ timestamp }: OfflinePunch) {
  return Temporal.PlainDateTime.from(timestamp.slice(0, 23));
}
