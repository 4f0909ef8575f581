/*
 * Renders the part of the email schedule form that sets the type, days, date, time and expiration
 * of a schedule. The config belongs to the parent: edits leave through `onChange` as partial
 * changes, and the new values come back as props. Only what the config can't express is kept here,
 * in `useExpiry`: which expiration option is selected, and the last specific date. The type
 * decides which fields are shown, and changing it also renews the expiration, so both go out in a
 * single `onChange`.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { DatePickerControl } from '../../../components/formControls/dates/DatePickerControl';
import { TimeInputControl } from '../../../components/formControls/time/TimeInputControl';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { SimpleGroup } from '../../../components/layout/SimpleGroup';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { SelectUnifiedControl } from '../../../components/selection/SelectUnifiedControl';
import { companyToday } from '../../model/companyClock';
import { EXPIRATION_TYPES } from '../schedule/expirationOptions';
import { labelTime } from '../schedule/labelTime';
import { DaysProfilesSelectLookup } from './DaysProfilesSelectLookup';
import type { SectionProps } from './EmailSchedulePopup';
import {
  buildEmailScheduleExpirationOptions,
  type EditableEmailConfig,
  EMAIL_SCHEDULE_TYPES,
  type EmailScheduleType,
  EXPIRY,
  getDefaultExpirationDate,
  SCHEDULE_TYPE_LABELS,
} from './emailConfigs';
import { hasExpiration } from './emailConfigTransforms';
import { isPast } from './scheduleTimes';
import { WeekControl } from './WeekControl';
import './texts';

/** When the email goes out, and until when. */
export function TimeSection({
  config,
  isNeverExpireAllowed,
  onChange,
}: SectionProps & { isNeverExpireAllowed: boolean }) {
  const { schedule } = config;
  // Called for each type, even for one that hides the expiration fields, so the selected option is
  // still there when the user switches to RUN_ONCE and back.
  const expiry = useExpiry(config, isNeverExpireAllowed);
  // Passes on the whole schedule with the changes laid over it. Days, profile and date of the
  // other types therefore survive while the user tries out types; `toWireEmailConfig` drops them
  // on saving.
  const changeSchedule = (changes: Partial<typeof schedule>) =>
    onChange({ schedule: { ...schedule, ...changes } });
  const types = Object.entries(SCHEDULE_TYPE_LABELS).map(([value, key]) => ({
    value,
    label: localize(key),
  }));
  // Only a schedule that runs once can be refused for its time. The date picker starts at the
  // company's today, which still leaves earlier times of today, so the time field checks day and
  // time together. At 22:30, 22:29 of today is refused and 22:30 is accepted.
  const isOnce = schedule.type === EMAIL_SCHEDULE_TYPES.RUN_ONCE;
  return (
    <SimpleGroup title={localize('reports.emailScheduleLabel')}>
      <LayoutColumns layout={2} isForm noPadding>
        <SelectUnifiedControl
          name="type"
          label={localize('reports.emailScheduleType')}
          options={types}
          value={schedule.type}
          onChange={(type) =>
            onChange({
              ...expiry.renew(),
              schedule: { ...schedule, type: type as EmailScheduleType },
            })
          }
        />
        {schedule.type === EMAIL_SCHEDULE_TYPES.WEEKDAYS && (
          <WeekControl
            name="days"
            label={localize('reports.weekdays')}
            value={schedule.days ?? []}
            onChange={(days) => changeSchedule({ days })}
          />
        )}
        {schedule.type === EMAIL_SCHEDULE_TYPES.DAYS_PROFILE && (
          <DaysProfilesSelectLookup
            label={localize('reports.daysInDaysProfileLabel')}
            daysProfile={schedule.days_profile}
            daysBlockProfilesLink={config._links?.days_block_profiles}
            onChange={(days_profile) => changeSchedule({ days_profile })}
          />
        )}
        {isOnce && (
          <DatePickerControl
            name="execute_date"
            label={localize('reports.date')}
            required
            minDate={companyToday().toString()}
            value={schedule.execute_date?.toString() ?? ''}
            onChange={(date) => changeSchedule({ execute_date: toDay(date) })}
          />
        )}
        <TimeInputControl
          name="time"
          label={labelTime('reports.scheduleTime')}
          required
          value={schedule.time}
          validate={(time, props, checkField) =>
            checkField(time, props) ??
            (isOnce && isPast(schedule.execute_date, time)
              ? [localize('reports.runOnceOutdatedTime')]
              : null)
          }
          onChange={(time) => changeSchedule({ time })}
        />
        {hasExpiration(schedule.type) && (
          <ContextInfoWithTooltip
            iconType="info"
            text={localize('reports.expirationInfo')}
            textTitle={localize('employee.expiry')}
            styleModifications={{ hasField: true, hasLabel: true, isControlFullWidth: true }}
          >
            <SelectUnifiedControl
              name="expiration_type"
              label={localize('employee.expiry')}
              required
              labelFieldName="display_name"
              valueFieldName="id"
              options={expiry.options}
              value={expiry.optionId}
              validate={(id) =>
                id === EXPIRY.NEVER && !isNeverExpireAllowed
                  ? [localize('reports.neverExpiresPermissionsError')]
                  : null
              }
              onChange={(id) => onChange(expiry.choose(String(id)))}
            />
          </ContextInfoWithTooltip>
        )}
        {hasExpiration(schedule.type) && expiry.optionId === EXPIRY.SPECIFIC_DATE && (
          <DatePickerControl
            name="expiration_date"
            label={localize('reports.date')}
            required
            minDate={companyToday().toString()}
            value={config.expiration_date?.toString() ?? ''}
            onChange={(date) => onChange({ expiration_date: expiry.pick(toDay(date)) })}
          />
        )}
      </LayoutColumns>
    </SimpleGroup>
  );
}

/**
 * A cleared date field gives an empty text, for which `Temporal.PlainDate.from` would throw, so it
 * becomes null.
 */
const toDay = (date: string) => (date ? Temporal.PlainDate.from(date) : null);

/** The selected expiration option, and the changes that it makes to the schedule. */
function useExpiry(config: EditableEmailConfig, isNeverExpireAllowed: boolean) {
  // Built once per mount, so the dates of the options don't move while the form is open.
  const [all] = useState(buildEmailScheduleExpirationOptions);
  // The config is read on the first render only. Deriving the option from each new config would
  // switch to QUARTER, and hide the date field, as soon as the user picked the very day that is 90
  // days ahead.
  const [optionId, setOptionId] = useState<string>(() => findOption(config));
  // Needs `optionId` from the line above. A date that comes from another option isn't taken over:
  // the specific date then starts at today.
  const [specificDate, setSpecificDate] = useState(() =>
    optionId === EXPIRY.SPECIFIC_DATE ? config.expiration_date : companyToday(),
  );
  // "Never" is offered to users who may not choose it only if the schedule already never expires.
  const [isNeverShown] = useState(isNeverExpireAllowed || optionId === EXPIRY.NEVER);
  const find = (id: string) => all.find((option) => option.id === id);
  return {
    optionId,
    options: isNeverShown ? all : all.filter(({ id }) => id !== EXPIRY.NEVER),
    choose(id: string) {
      setOptionId(id);
      const option = find(id);
      // An option without a date of its own falls back to the specific date. Pick 2027-05-01,
      // choose YEAR and then SPECIFIC_DATE again, and 2027-05-01 is back. NEVER takes that date
      // along too, but `toWireEmailConfig` sends null for it.
      return {
        expiration_date: option?.date ?? specificDate,
        expiration_type: option?.type ?? null,
      };
    },
    /** Calculates the expiration date again, from today. */
    renew() {
      const { date, type = null } = find(optionId) ?? {};
      // Leaves the key `expiration_date` out if the option has no date. With SPECIFIC_DATE, the
      // changes then say nothing about the date that the user picked, instead of setting it to
      // undefined.
      return { expiration_type: type, ...(date && { expiration_date: date }) };
    },
    // Remembers the date for a later `choose` and returns it, so that the caller can put it into
    // the config in the same step. A cleared date is remembered as null.
    pick(date: Temporal.PlainDate | null) {
      setSpecificDate(date);
      return date;
    },
  };
}

function findOption({ expiration_type, expiration_date }: EditableEmailConfig) {
  if (expiration_type === EXPIRATION_TYPES.NEVER_EXPIRE) return EXPIRY.NEVER;
  // The option isn't stored, so it is inferred from the date. If today is 2027-03-15, the default
  // is 2027-06-13: that day, or no date, gives QUARTER, and 2027-06-30 gives SPECIFIC_DATE. YEAR
  // is never inferred, so a schedule that was saved with it opens with a specific date.
  const isDefault = !expiration_date || expiration_date.equals(getDefaultExpirationDate());
  return isDefault ? EXPIRY.QUARTER : EXPIRY.SPECIFIC_DATE;
}
