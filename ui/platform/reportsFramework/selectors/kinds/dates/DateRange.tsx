import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { DateRangeValidator, SingleDateValidator } from '../../../model/dateValidators';
import { readNumber, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { DayField } from './DayField';
import './texts';
import './dates.css';

/** As the field says itself what is wrong with half a date, there is no message. */
const UNFINISHED = { hasErrors: true, errors: [], errorsAsObjects: [] };

const readBounds = ({ min_date, max_date }: SelectorProps['options']) => ({
  minDate: readText(min_date),
  maxDate: readText(max_date),
});

/** From one day to another. What can't be read yet leaves the day from before. */
export function DateRange({ options, parameters, onChange }: SelectorProps) {
  const FromDate = readText(parameters.FromDate);
  const ToDate = readText(parameters.ToDate);
  const bounds = readBounds(options);
  const [unfinished, setUnfinished] = useState<readonly string[]>([]);

  const report = useEvent((days: { FromDate: string; ToDate: string }, isUnfinished = false) => {
    const validator = new DateRangeValidator({ ...bounds, maxDays: readNumber(options.max_days) });
    const checked = validator.validate({ fromDate: days.FromDate, toDate: days.ToDate });
    onChange({
      FromDate: days.FromDate || null,
      ToDate: days.ToDate || null,
      ...(isUnfinished ? UNFINISHED : checked),
    });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is stored is checked once.
  useEffect(() => report({ FromDate, ToDate }), [report]);

  const errors = parameters.errorsAsObjects;
  const renderField = (name: 'FromDate' | 'ToDate', side: 'FROM' | 'TO', label: string) => (
    <DayField
      {...bounds}
      name={name}
      label={label}
      value={parameters[name]}
      error={errors ? errors.some(({ type }) => type === side) : Boolean(parameters.hasErrors)}
      onChange={(day) => {
        const others = unfinished.filter((other) => other !== name);
        const now = day === undefined ? [...others, name] : others;
        setUnfinished(now);
        report({ FromDate, ToDate, ...(day !== undefined && { [name]: day }) }, now.length > 0);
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

/** One day, which is stored twice. It may be left empty. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is stored is checked once.
  useEffect(() => report(stored), [report]);
  return (
    <div className="calendar-selector date-range-selector">
      <DayField
        {...bounds}
        name="ToDate"
        label={localize('core.to')}
        value={stored}
        error={Boolean(parameters.hasErrors)}
        onChange={(day) => (day === undefined ? onChange(UNFINISHED) : report(day))}
      />
    </div>
  );
}
