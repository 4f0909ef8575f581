/*
 * Edits a range of one year, of which the user sets only the first day. The last day is worked out
 * from it and shown in a disabled field, and both are validated and stored together.
 */
import { localize } from '@tovu/i18n';
import { DatePickerUnified } from '../../../../components/formControls/dates/DatePickerUnified';
import { DateRangeValidator } from '../../../model/dateValidators';
import type { SelectorProps } from '../../SelectorProps';
import { DayField } from '../dates/DayField';
import { isSideWrong, readBounds, readDay, UNFINISHED } from '../dates/dayChecks';
import { getOneYearDefaults, getOneYearToDate } from './oneYearRange';
import './texts';
import '../dates/dateFields.css';

/** A year from any day on. */
export function OneYearDateRangeSelector({ options, parameters, onChange }: SelectorProps) {
  // With `hasErrors` set, an empty first day is passed on as it is, so a field the user has just
  // cleared isn't filled again. Otherwise it becomes undefined.
  const { DateFrom, DateTo, hasErrors } = parameters;
  // What comes empty with a report was never chosen.
  const { from, to } = getOneYearDefaults(
    hasErrors ? DateFrom : readDay(DateFrom) || undefined,
    DateTo,
  );
  const bounds = readBounds(options);

  // Undefined means a half-typed day: both former dates stay stored and are marked as unfinished,
  // and no end is worked out.
  const change = (fromDate: string | undefined) => {
    if (fromDate === undefined) return onChange({ DateFrom, DateTo, ...UNFINISHED });
    const toDate = getOneYearToDate(fromDate, to);
    return onChange({
      DateFrom: fromDate,
      DateTo: toDate,
      ...new DateRangeValidator(bounds).validate({ fromDate, toDate }),
    });
  };
  return (
    <div className="c-date-fields__row">
      <DayField
        {...bounds}
        hasErrors={parameters.hasErrors}
        name="DateFrom"
        label={localize('core.from')}
        value={from}
        error={isSideWrong(parameters, 'FROM')}
        onChange={change}
      />
      <DatePickerUnified
        {...bounds}
        name="DateTo"
        label={localize('core.to')}
        value={to}
        error={isSideWrong(parameters, 'TO')}
        isDisabled
      />
    </div>
  );
}
