/*
 * Edits a calendar range and shows the days it currently covers. The stored type decides whether a
 * count is needed; if so, the matching number field appears in a popover. Nothing is kept in local
 * state: the range, the missing count and the days are worked out from the parameters at each
 * render, and an effect brings the stored `hasErrors` in line with them.
 */
import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { companyToday } from '../../../model/companyClock';
import { RANGE_TYPE } from '../../../model/selectors/dateSelectorConstants';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { ChosenDays } from './ChosenDays';
import { DaysNumberInput, MonthsNumberInput, WeeksNumberInput } from './CountInput';
import {
  computeCalendarRange,
  formatRangeLabel,
  getRelativeRangeBase,
  readCounted,
} from './calendarRanges';
import { calendarTypeKind, getRelativeCalendarType, readCount } from './calendarRangeUtils';
import { DatesPopover } from './DatesPopover';
import { type CalendarRangeOption, findRange, findType } from './dateSelectorOptions';
import './texts';
import './dates.css';

/** Selects a range such as "today", "last month" or "last 7 days", and shows its days. */
export function CalendarRange({ label, options, parameters, onChange }: SelectorProps) {
  const { CalendarType } = parameters;
  const selectedRange = findRange(options, parameters);
  const countName = getRelativeCalendarType(CalendarType)?.countName;
  const isCountMissing = Boolean(countName && !readCount(parameters[countName]));
  const hasErrors = Boolean(parameters.hasErrors);
  useEffect(() => {
    // The comparison keeps an unchanged state from being reported as an edit. The effect also
    // clears an error left behind when the user switches from a type with a missing count to one
    // that needs none.
    if (isCountMissing !== hasErrors) onChange({ hasErrors: isCountMissing });
  }, [isCountMissing, hasErrors, onChange]);

  // With an unknown range or a missing count there are no days to compute. The popover then falls
  // back to its text for no dates, and the line below stays empty.
  const days =
    selectedRange && !isCountMissing ? describeDays(parameters, selectedRange) : undefined;
  const shared = { hasErrors: isCountMissing, onChange };
  return (
    <div className="calendar-range-selector">
      <SelectUnified
        name="calendarType"
        label={localize('reports.dateRange')}
        options={findType(options, RANGE_TYPE.CALENDAR_RANGE)?.groupedRanges}
        value={readText(CalendarType)}
        error={!selectedRange}
        onChange={(value) => onChange({ CalendarType: value })}
      />
      {countName && (
        <DatesPopover label={label} dates={days ?? localize('reports.noDates')}>
          {countName === 'CalendarNDays' && (
            <DaysNumberInput
              {...shared}
              count={parameters.CalendarNDays}
              isIncluded={parameters.CalendarNDaysIncludeToday}
            />
          )}
          {countName === 'CalendarNWeeks' && (
            <WeeksNumberInput
              {...shared}
              count={parameters.CalendarNWeeks}
              isIncluded={parameters.CalendarNWeeksIncludeCurrent}
            />
          )}
          {countName === 'CalendarNMonths' && (
            <MonthsNumberInput
              {...shared}
              count={parameters.CalendarNMonths}
              isIncluded={parameters.CalendarNMonthsIncludeCurrent}
            />
          )}
        </DatesPopover>
      )}
      {/* The line with the range's days stays while it is empty, so that the layout doesn't jump. */}
      <p className="c-calendar-range-period" aria-live="polite">
        {days && <ChosenDays head={localize('reports.selectedRange')} days={days} />}
      </p>
    </div>
  );
}

function describeDays(parameters: SelectorParameters, range: CalendarRangeOption) {
  const kind = calendarTypeKind(range.CalendarType);
  // These ranges have no days to show: `ALL` isn't limited, and a fixed range without `from` has
  // no start to format.
  if (kind === 'ALL' || (kind === 'FIXED' && !range.from)) return undefined;
  const today = companyToday();
  // The stored counts are spread last, so they win over the base values. For type 42 with 2
  // months, on 2027-03-01, the result is April 1 to May 31, as the current month isn't included.
  const { from, to } = computeCalendarRange(
    kind,
    { ...getRelativeRangeBase(kind, range, today), ...readCounted(parameters) },
    today,
  );
  return formatRangeLabel(from, to);
}
