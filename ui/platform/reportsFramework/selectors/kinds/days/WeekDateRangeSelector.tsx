/*
 * Keeps a start day, an end day and a number of weeks in step. `readShown` turns the parameters
 * into the three values on display, a change to one of them recalculates an end of the range, and
 * `change` validates the result before it goes up. With 4 weeks, a start on 2025-01-06 gives the
 * end 2025-02-02, which is 27 days later because both ends count.
 */
import { localize } from '@tovu/i18n';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { DateRangeValidator } from '../../../model/dateValidators';
import type { SelectorProps } from '../../SelectorProps';
import { DayField } from '../dates/DayField';
import { isSideWrong, readBounds, UNFINISHED } from '../dates/dayChecks';
import { getWeekRangeFrom, getWeekRangeTo, normalizeWeekRange } from './weekRangeUtils';
import './texts';
import '../dates/dateFields.css';

const MOST_WEEKS = 25;
/**
 * Values are texts like the labels, "1" to "25", because `CountWeeks` is passed on as text.
 */
const WEEKS = Array.from({ length: MOST_WEEKS }, (_, index) => {
  const label = String(index + 1);
  return { label, value: label };
});

/** Selects a number of weeks, which can begin on any day. Changing one end also moves the other. */
export function WeekDateRangeSelector({ options, parameters, onChange }: SelectorProps) {
  const { CountWeeks, FromDate, ToDate } = readShown(parameters);
  const bounds = readBounds(options);
  // The validator's result is spread last, so it replaces the verdict on the previous range. Only
  // these three values and that result are sent, not the other parameters.
  const change = (next: { CountWeeks: string; FromDate: string; ToDate: string }) =>
    onChange({
      ...next,
      ...new DateRangeValidator(bounds).validate({ fromDate: next.FromDate, toDate: next.ToDate }),
    });
  // Sends the values on display, so a range that came from the defaults is stored as soon as one
  // of its dates is half typed.
  const keepUnfinished = () => onChange({ CountWeeks, FromDate, ToDate, ...UNFINISHED });
  return (
    <div className="c-date-fields">
      <div className="c-date-fields__row">
        <DayField
          {...bounds}
          hasErrors={parameters.hasErrors}
          name="FromDate"
          label={localize('core.from')}
          value={FromDate}
          error={isSideWrong(parameters, 'FROM')}
          onChange={(day) =>
            day === undefined
              ? keepUnfinished()
              : change({
                  CountWeeks,
                  FromDate: day,
                  ToDate: getWeekRangeTo(ToDate, day, CountWeeks),
                })
          }
        />
        <DayField
          {...bounds}
          hasErrors={parameters.hasErrors}
          name="ToDate"
          label={localize('core.to')}
          value={ToDate}
          error={isSideWrong(parameters, 'TO')}
          onChange={(day) =>
            day === undefined
              ? keepUnfinished()
              : change({
                  CountWeeks,
                  FromDate: getWeekRangeFrom(day, FromDate, CountWeeks),
                  ToDate: day,
                })
          }
        />
      </div>
      <SelectUnified
        name="CountWeeks"
        label={localize('core.week_s')}
        options={WEEKS}
        value={CountWeeks}
        onChange={(weeks) =>
          change({ CountWeeks: weeks, FromDate, ToDate: getWeekRangeTo(ToDate, FromDate, weeks) })
        }
      />
    </div>
  );
}

/** If the user has just cleared "From" and "To", both stay empty instead of showing the last weeks. */
function readShown(parameters: SelectorProps['parameters']) {
  const shown = normalizeWeekRange(parameters);
  // `hasErrors` tells a range that was just cleared from one that was never set. Without it,
  // `normalizeWeekRange` would fill both fields again while the user is about to type. The number
  // of weeks is kept in either case.
  const isEmptied = parameters.hasErrors && !parameters.FromDate && !parameters.ToDate;
  return isEmptied ? { ...shown, FromDate: '', ToDate: '' } : shown;
}
