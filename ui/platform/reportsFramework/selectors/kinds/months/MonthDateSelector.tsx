/*
 * Edits a month that is stored as one day, its first or its last, depending on `displayLastDay`.
 * The type decides which field stands below it: a list of relative months or a month picker.
 * Finished changes from either field go through `change`, which merges them into the parameters
 * and adds the result of the validation. A half-typed month skips that step and is only marked as
 * unfinished, so the last whole month stays stored.
 */
import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { SingleDateValidator } from '../../../model/dateValidators';
import {
  getMonthBoundary,
  getRelativeMonthBoundary,
} from '../../../model/selectors/monthRangeUtils';
import { readFlag, readText } from '../../parameterValues';
import type { EditedParameters, SelectorProps } from '../../SelectorProps';
import { DayField } from '../dates/DayField';
import { readBounds, UNFINISHED } from '../dates/dayChecks';
import './texts';
import '../dates/dateFields.css';

/** Selects a month: a fixed one, or one relative to the current month. */
export function MonthDateSelector({ options, parameters, onChange }: SelectorProps) {
  const { CALENDAR_RANGE, SPECIFIC_MONTH_RANGE } = MONTH_SELECTOR_TYPES;
  // Any type other than "1", a missing one included, counts as a specific month.
  const isRelative = readText(parameters.Type) === CALENDAR_RANGE;
  const rangeType = readText(parameters.RangeType) || MONTH_RANGE_TYPES.THIS_MONTH;
  const isLastDay = readFlag(options.displayLastDay);

  // Limits apply to whole months, since a month is stored as its first or last day.
  const { minDate, maxDate } = readBounds(options);
  // With limits of 2027-03-12 on both sides, the bounds become 2027-03-01 and 2027-03-31, so
  // either way of storing March is accepted.
  const bounds = { minDate: getMonthBoundary(minDate), maxDate: getMonthBoundary(maxDate, true) };
  const change = useEvent((changes: EditedParameters) => {
    const next = { ...parameters, ...changes };
    const date = readText(next.Month);
    onChange({ ...next, ...new SingleDateValidator(bounds).validate({ date }) });
  });
  // Checks the stored month once on opening, before the user touches anything. `change` must keep
  // its identity between renders, or each render would report again.
  useEffect(() => change({}), [change]);

  // Stores a matching `Month` for both types. Switching from "last month" to a specific month
  // therefore starts with last month already filled in.
  const chooseRange = (Type: string, RangeType: string) =>
    change({ Type, RangeType, Month: getRelativeMonthBoundary(RangeType, isLastDay) });
  return (
    <div className="c-date-fields">
      <SelectUnified
        name="type"
        label={localize('core.type')}
        options={listMonthTypes()}
        value={isRelative ? CALENDAR_RANGE : SPECIFIC_MONTH_RANGE}
        onChange={(type) => chooseRange(type, rangeType)}
      />
      {isRelative ? (
        <SelectUnified
          name="rangeType"
          label={localize('reports.calendarRange')}
          options={listMonthRanges()}
          value={rangeType}
          error={Boolean(parameters.hasErrors)}
          onChange={(range) => chooseRange(CALENDAR_RANGE, range)}
        />
      ) : (
        <DayField
          {...bounds}
          hasErrors={parameters.hasErrors}
          name="month"
          calendarStep="month"
          label={localize('reports.groupBy_month')}
          value={parameters.Month}
          error={Boolean(parameters.errors?.length)}
          onChange={(day) =>
            day === undefined
              ? onChange({ ...parameters, ...UNFINISHED })
              : change({ Type: SPECIFIC_MONTH_RANGE, Month: getMonthBoundary(day, isLastDay) })
          }
        />
      )}
    </div>
  );
}

const MONTH_SELECTOR_TYPES = { SPECIFIC_MONTH_RANGE: '0', CALENDAR_RANGE: '1' } as const;

/** The number of months from the current one. */
const MONTH_RANGE_TYPES = { LAST_MONTH: '-1', THIS_MONTH: '0', NEXT_MONTH: '1' } as const;

/**
 * Built on each render, as the labels must be in the language in use by then and not in that of
 * loading time.
 */
const listMonthTypes = () => [
  {
    value: MONTH_SELECTOR_TYPES.SPECIFIC_MONTH_RANGE,
    label: localize('reports.specificMonthRange'),
  },
  { value: MONTH_SELECTOR_TYPES.CALENDAR_RANGE, label: localize('reports.calendarRange') },
];

const listMonthRanges = () => [
  { value: MONTH_RANGE_TYPES.LAST_MONTH, label: localize('core.lastMonth') },
  { value: MONTH_RANGE_TYPES.THIS_MONTH, label: localize('core.thisMonth') },
  { value: MONTH_RANGE_TYPES.NEXT_MONTH, label: localize('core.nextMonth') },
];
