/*
 * Defines editors for a single day and for a weekday, and collects them with the imported time and
 * week editors under the names used by `daysRows`. Each editor draws the current parameters and
 * sends a full replacement through `onChange`. A day field reports a half-typed date as
 * `undefined`, which keeps the stored day and adds `UNFINISHED`; any other value is checked
 * against the options before it is sent.
 */
import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { formatPattern } from '../../../../core/dates/datePatterns';
import { toDay } from '../../../../core/dates/days';
import { localizePattern } from '../../../../core/dates/localizePattern';
import { getWeekDayShortName } from '../../../../core/dates/weekdays';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { capitalize } from '../../../../core/text/stringUtils';
import type { Editors } from '../../editors/editorChunks';
import { readFlag, readRecords, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { ChosenDays } from '../dates/ChosenDays';
import { DayField } from '../dates/DayField';
import { readBounds, UNFINISHED } from '../dates/dayChecks';
import {
  buildMonthDayOptions,
  checkDay,
  listDays,
  listDayTypes,
  ONE_DAY_EXTENDED_TYPES,
  readDayType,
} from './dayChoices';
import { resolveDay } from './oneDay';
import { TimeRangeSelector } from './TimeRangeSelector';
import { useDefaultValue } from './useDefaultValue';
import { WeekDateRangeSelector } from './WeekDateRangeSelector';
import { resolveWeekDay } from './weekDays';
import './texts';
import '../dates/dateFields.css';

const { CALENDAR_DATE, PREVIOUS_MONTH, CURRENT_MONTH } = ONE_DAY_EXTENDED_TYPES;

/** Selects a day: any one, or one of the current or previous month. */
function OneDayExtendedSelector({ options, parameters, onChange }: SelectorProps) {
  // Without `show_prev_next`, a stored type for a month is ignored and the calendar field is
  // shown.
  const type = readFlag(options.show_prev_next) ? readDayType(parameters) : CALENDAR_DATE;
  const isOfMonth = type === PREVIOUS_MONTH || type === CURRENT_MONTH;
  // The pill takes its date from `resolveDay` too, so both name the same day, even when none is
  // stored.
  const resolved = resolveDay(parameters, options);
  // If this gives no day, the paragraph below stays in place but empty, since a live region is
  // announced reliably only if it exists before its text changes.
  const day = toDay(resolved);
  // Unlike `resolved`, this can stay empty after the user has cleared the field, so the default
  // doesn't get in the way of typing another day.
  const [shown, noteEmptied] = useDefaultValue(parameters.date, resolved);

  // Without a second argument, the stored type is kept, read as a number. The check comes last in
  // the spread, so its result replaces earlier errors.
  const change = (date: string, selectedValue = readDayType(parameters)) =>
    onChange({ ...parameters, selectedValue, date, ...checkDay(date, options) });
  // Starts at the first day of the month: on 2025-01-15, the previous month gives 2024-12-01. Each
  // other type, the calendar date included, gives 2025-01-01.
  const chooseType = (next: number) =>
    change(buildMonthDayOptions(next === PREVIOUS_MONTH)[0]?.value ?? '', next);
  return (
    <div className="c-date-fields">
      {readFlag(options.show_prev_next) && (
        <SelectUnified
          name="type"
          label={localize('core.type')}
          options={listDayTypes()}
          value={type}
          onChange={(value) => chooseType(Number(value))}
        />
      )}
      {isOfMonth ? (
        <SelectUnified
          name="day"
          label={localize('core.day')}
          options={listDays(type === PREVIOUS_MONTH, resolved)}
          value={resolved}
          error={Boolean(parameters.errors?.length)}
          onChange={(date) => change(date)}
        />
      ) : (
        <DayField
          {...readBounds(options)}
          hasErrors={parameters.hasErrors}
          name="date"
          label={localize('core.calendarDate')}
          value={shown}
          error={Boolean(parameters.errors?.length)}
          onChange={(date) => {
            if (date === undefined) return onChange({ ...parameters, ...UNFINISHED });
            // Noted before the change is sent, so that the render that follows can tell an emptied
            // field from one that never had a date.
            noteEmptied(!date);
            return change(date);
          }}
        />
      )}
      <p className="c-date-fields__chosen" aria-live="polite">
        {day && (
          <ChosenDays
            head={localize('reports.selectedDate')}
            days={formatPattern(day, localizePattern('MMM DD, YYYY'))}
          />
        )}
      </p>
    </div>
  );
}

/**
 * The id and the short name are written in one change, because a change to only one would leave
 * them naming different weekdays.
 */
const WeekDaySelector = ({ options, parameters, onChange }: SelectorProps) => (
  <SelectUnified
    name="weekday"
    label={capitalize(localize('core.day'))}
    options={readRecords(options.items)}
    valueFieldName="id"
    value={resolveWeekDay(parameters)}
    onChange={(day) =>
      onChange({ ...parameters, WeekDay: day, WeekDayShort: getWeekDayShortName(day) })
    }
  />
);

/** Selects a day. Errors are shown, but only an incomplete date keeps the user from applying it. */
function OneDaySelector({ label, options, parameters, onChange }: SelectorProps) {
  // Takes only `errors` from the check and sets `hasErrors` to false whatever they are, so a day
  // out of bounds is marked but can still be applied. `useEvent` lets the effect below depend on
  // this function without running again at each render.
  const report = useEvent((date: string) => {
    const { errors } = checkDay(date, options);
    onChange({ ...parameters, date, errors, hasErrors: false });
  });
  // The effect sends a change on mount, before any input. It brings the errors up to date with the
  // present options and resets a `hasErrors` left from an earlier edit.
  const stored = readText(parameters.date);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the stored day is checked once.
  useEffect(() => report(stored), [report]);
  return (
    <DayField
      {...readBounds(options)}
      hasErrors={parameters.hasErrors}
      ariaLabel={label}
      value={stored}
      error={Boolean(parameters.errors?.length)}
      onChange={(day) =>
        day === undefined ? onChange({ ...parameters, ...UNFINISHED }) : report(day)
      }
    />
  );
}

/**
 * The keys have to match the `editor` texts in `daysRows`.
 */
export const daysEditors: Editors = {
  OneDayExtendedSelector,
  OneDaySelector,
  TimeRangeSelector,
  WeekDateRangeSelector,
  WeekDaySelector,
};
