/*
 * Edits a range between two dates, or a single date, and checks the days against the bounds from
 * the options. Whole or emptied dates go through `report`, which stores them together with the
 * validator's result; unfinished text sets the error state without touching the stored date. On
 * mount, the stored days are reported once, so that dates that no longer fit the bounds are marked
 * before any edit.
 */
import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { DateRangeValidator, SingleDateValidator } from '../../../model/dateValidators';
import { readNumber, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { DayField } from './DayField';
import { isSideWrong, keepUnvisited, readBounds, UNFINISHED } from './dayChecks';
import { useUnfinishedFields } from './useUnfinishedFields';
import './texts';
import './dates.css';

/**
 * Links each date parameter to the side name used for its errors and to its label's key. `as
 * const` keeps the names literal, so that `Days` has exactly these two keys.
 */
const ENDS = [
  { name: 'FromDate', side: 'FROM', label: 'core.from' },
  { name: 'ToDate', side: 'TO', label: 'core.to' },
] as const;

type Days = Record<(typeof ENDS)[number]['name'], string>;

/** Selects a range of dates. While a typed date is incomplete, the previous one stays stored. */
export function DateRange({ options, parameters, onChange }: SelectorProps) {
  const stored: Days = {
    FromDate: readText(parameters.FromDate),
    ToDate: readText(parameters.ToDate),
  };
  const bounds = readBounds(options);
  const noteUnfinished = useUnfinishedFields();

  /** Reports the days. An empty field counts as an error, which is shown once the user has `left` it. */
  const report = useEvent((days: Days, left?: keyof Days, isUnfinished = false) => {
    // Both days are checked together at each change, since a limit such as `max_days` concerns the
    // pair.
    const validator = new DateRangeValidator({ ...bounds, maxDays: readNumber(options.max_days) });
    const checked = validator.validate({ fromDate: days.FromDate, toDate: days.ToDate });
    onChange({
      FromDate: days.FromDate || null,
      ToDate: days.ToDate || null,
      ...(isUnfinished ? UNFINISHED : checked),
      unvisited: keepUnvisited(
        parameters,
        ENDS.filter(({ name }) => !days[name] && name !== left).map(({ side }) => side),
      ),
    });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the stored dates are checked once.
  useEffect(() => report(stored), [report]);

  return (
    <div className="calendar-selector date-range-selector">
      {ENDS.map(({ name, side, label }) => (
        <DayField
          key={name}
          {...bounds}
          hasErrors={parameters.hasErrors}
          name={name}
          label={localize(label)}
          value={parameters[name]}
          error={isSideWrong(parameters, side)}
          onChange={(day) => {
            // `day` is undefined while the text is incomplete, so the stored day stays in `days`
            // and only the error state changes. Emptying a filled field counts as leaving it, so
            // its error needn't wait: `2027-01-05` becomes null, and its side isn't listed as
            // unvisited.
            const isUnfinished = noteUnfinished(name, day === undefined);
            const isCleared = day === '' && stored[name] !== '';
            const days = { ...stored, ...(day !== undefined && { [name]: day }) };
            report(days, isCleared ? name : undefined, isUnfinished);
          }}
          onLeaveEmpty={() => report(stored, name)}
        />
      ))}
    </div>
  );
}

/** Selects a single date for a report. The field may be left empty. */
export function SingleDate({ options, parameters, onChange }: SelectorProps) {
  const bounds = readBounds(options);
  // Both parameters receive the same day, but only `ToDate` is read back. Empty text is stored as
  // null.
  const report = useEvent((day: string) =>
    onChange({
      ToDate: day || null,
      ToSingleDate: day || null,
      ...new SingleDateValidator(bounds).validate({ date: day }),
    }),
  );
  const stored = readText(parameters.ToDate);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the stored dates are checked once.
  useEffect(() => report(stored), [report]);
  return (
    <div className="calendar-selector date-range-selector">
      <DayField
        {...bounds}
        hasErrors={parameters.hasErrors}
        name="ToDate"
        label={localize('core.to')}
        value={stored}
        error={Boolean(parameters.hasErrors)}
        onChange={(day) => (day === undefined ? onChange(UNFINISHED) : report(day))}
      />
    </div>
  );
}
