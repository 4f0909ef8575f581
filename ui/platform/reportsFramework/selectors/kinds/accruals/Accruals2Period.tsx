import { localize } from '@tovu/i18n';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { readFlag, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { DayField } from '../dates/DayField';
import { ON_DATE, PERIOD_TYPES, readDay, writeDay } from './accrualPeriods';
import './texts';

/** Selects the accrual periods of a report, or those on a given day. */
export function Accruals2Period({ label, parameters, onChange }: SelectorProps) {
  const { Type, Date: day, IncludeAllPeriods } = parameters;
  const types = Object.entries(PERIOD_TYPES)
    .filter(([type]) => type !== 'ALL' || readFlag(IncludeAllPeriods))
    .map(([value, key]) => ({ value, label: localize(key) }));
  const type = readText(Type);

  const changeType = (next: string) =>
    onChange({
      Type: next,
      Date: day,
      IncludeAllPeriods,
      ...(next === ON_DATE && !readDay(day) ? listMissingDay() : { hasErrors: false }),
    });
  /** If the user clears the field, the previous day stays stored, since the report needs one. */
  const changeDay = (next: string | undefined) =>
    onChange({
      Type,
      Date: next ? writeDay(next) : day,
      IncludeAllPeriods,
      // Adds a message only if the date is missing: the field itself shows one for an incomplete date.
      ...(next === '' ? listMissingDay() : { hasErrors: !next }),
    });
  return (
    <div className="c-selector-editor__fields">
      <SelectUnified
        ariaLabel={label}
        options={types}
        allowEmpty={!type}
        hideEmpty
        value={type}
        onChange={changeType}
      />
      {type === ON_DATE && (
        <DayField
          hasErrors={parameters.hasErrors}
          ariaLabel={localize('reports.asOfDate')}
          minDate="1900-12-31"
          maxDate="2070-12-31"
          value={readDay(day)}
          error={readFlag(parameters.hasErrors)}
          onChange={changeDay}
        />
      )}
    </div>
  );
}

const listMissingDay = () => ({
  hasErrors: true,
  errors: [localize('reports.asOfDateNotSelected')],
});
