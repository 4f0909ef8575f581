import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { DateRangeValidator, SingleDateValidator } from '../../../model/dateValidators';
import { readNumber, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { DayField } from './DayField';
import { isSideWrong, readBounds, UNFINISHED } from './dayChecks';
import { useUnfinishedFields } from './useUnfinishedFields';
import './texts';
import './dates.css';

/** Selects a range of dates. While a typed date is incomplete, the previous one stays stored. */
export function DateRange({ options, parameters, onChange }: SelectorProps) {
  const FromDate = readText(parameters.FromDate);
  const ToDate = readText(parameters.ToDate);
  const bounds = readBounds(options);
  const noteUnfinished = useUnfinishedFields();

  const report = useEvent((days: { FromDate: string; ToDate: string }, isUnfinished = false) => {
    const validator = new DateRangeValidator({ ...bounds, maxDays: readNumber(options.max_days) });
    const checked = validator.validate({ fromDate: days.FromDate, toDate: days.ToDate });
    onChange({
      FromDate: days.FromDate || null,
      ToDate: days.ToDate || null,
      ...(isUnfinished ? UNFINISHED : checked),
    });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the stored dates are checked once.
  useEffect(() => report({ FromDate, ToDate }), [report]);

  const renderField = (name: 'FromDate' | 'ToDate', side: 'FROM' | 'TO', label: string) => (
    <DayField
      {...bounds}
      hasErrors={parameters.hasErrors}
      name={name}
      label={label}
      value={parameters[name]}
      error={isSideWrong(parameters, side)}
      onChange={(day) => {
        const isUnfinished = noteUnfinished(name, day === undefined);
        report({ FromDate, ToDate, ...(day !== undefined && { [name]: day }) }, isUnfinished);
      }}
    />
  );
  return (
    <div className="calendar-selector date-range-selector">
      {renderField('FromDate', 'FROM', localize('core.from'))}
      {renderField('ToDate', 'TO', localize('core.to'))}
    </div>
  );
}

/** Selects a single date for a report. The field may be left empty. */
export function SingleDate({ options, parameters, onChange }: SelectorProps) {
  const bounds = readBounds(options);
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
