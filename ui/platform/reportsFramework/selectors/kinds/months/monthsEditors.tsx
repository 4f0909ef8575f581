/*
 * Draws the editors for a year from any day, a calendar year and a quarter, and exports them with
 * two month editors from their own modules. Each editor works out its visible values from the
 * parameters at every render, with the same helpers that the pills use, and keeps no state of its
 * own. A change goes out through `onChange` and is seen again when new parameters come in.
 */
import { localize } from '@tovu/i18n';
import { DatePickerUnified } from '../../../../components/formControls/dates/DatePickerUnified';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { capitalize } from '../../../../core/text/stringUtils';
import { DateRangeValidator } from '../../../model/dateValidators';
import type { Editors } from '../../editors/editorChunks';
import { readNumber, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { DayField } from '../dates/DayField';
import { isSideWrong, readBounds, readDay, UNFINISHED } from '../dates/dayChecks';
import { MonthDateSelector } from './MonthDateSelector';
import { getOneYearDefaults, getOneYearToDate } from './oneYearRange';
import {
  buildQuarterYearOptions,
  QUARTER_SELECTOR_CONSTANTS,
  resolveQuarterValues,
  toNumberOption,
} from './quarters';
import { resolveYear } from './resolveYear';
import { SavableMonthDateSelector } from './SavableMonthDateSelector';
import './texts';
import '../dates/dateFields.css';

/** Selects a year that begins on any day. */
function OneYearDateRangeSelector({ options, parameters, onChange }: SelectorProps) {
  const { DateFrom, DateTo, hasErrors } = parameters;
  // Without an error, an empty date was never set, so the default applies.
  const { from, to } = getOneYearDefaults(
    hasErrors ? DateFrom : readDay(DateFrom) || undefined,
    DateTo,
  );
  const bounds = readBounds(options);

  // `undefined` stands for an unfinished day: the stored dates are reported unchanged, with the
  // marks of `UNFINISHED`. An empty text passes on and leaves the end date as it was. A full day
  // sets the end, so 2026-04-01 gives 2027-03-31, and both are checked against the bounds.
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

/**
 * The year shown may be a default or cut to the limits, and it is not stored until the user
 * chooses one. The limits are reported along with the choice, because `resolveYear` reads them
 * from the parameters.
 */
function YearSelector({ label, options, parameters, onChange }: SelectorProps) {
  const { RangeMinYear, RangeMaxYear, SetYearReadOnly } = parameters;
  const year = resolveYear({ parameters, options });
  return (
    <SelectUnified
      ariaLabel={label}
      options={listYears(RangeMinYear, RangeMaxYear, year)}
      valueFieldName="id"
      labelFieldName="display_name"
      value={String(year)}
      isDisabled={readText(SetYearReadOnly) === 'Y'}
      onChange={(choice) => onChange({ Year: choice, RangeMaxYear, RangeMinYear })}
    />
  );
}

/** The years from `min` to `max`. If these are missing, there is only the selected year. */
function listYears(min: unknown, max: unknown, year: number) {
  // Both ends count, hence the 1 that is added below: 2019 to 2021 gives three options. Limits in
  // the wrong order are treated like missing ones, which also keeps the array length from being
  // negative.
  const [first, last] = [readNumber(min), readNumber(max)];
  if (first === undefined || last === undefined || last < first) return [toNumberOption(year)];
  return Array.from({ length: last - first + 1 }, (_, index) => toNumberOption(first + index));
}

/**
 * Can be built once, since the labels are plain numbers that need no translation.
 */
const QUARTERS = [1, 2, 3, 4].map(toNumberOption);

function QuarterSelector({ parameters, onChange }: SelectorProps) {
  const { yearValue, quarterValue } = resolveQuarterValues({ parameters });
  // Each change stores year and quarter. Otherwise, the default for one of them would change over time.
  const change = (value: string, name = '') =>
    onChange({ ...parameters, Year: yearValue, Quarter: quarterValue, [name]: value });
  // `change` needs the name of the select as its second argument. It is 'Year' or 'Quarter', the
  // key under which the new value overwrites one of the two resolved values.
  const shared = { valueFieldName: 'id', labelFieldName: 'display_name', onChange: change };
  return (
    <div className="c-date-fields__row">
      <SelectUnified
        {...shared}
        name={QUARTER_SELECTOR_CONSTANTS.YEAR}
        label={capitalize(localize('core.year'))}
        options={buildQuarterYearOptions()}
        value={yearValue}
      />
      <SelectUnified
        {...shared}
        name={QUARTER_SELECTOR_CONSTANTS.QUARTER}
        label={localize('employee.quarter')}
        options={QUARTERS}
        value={quarterValue}
      />
    </div>
  );
}

/**
 * The keys must equal the `editor` names in `monthsRows`.
 */
export const monthsEditors: Editors = {
  MonthDateSelector,
  OneYearDateRangeSelector,
  QuarterSelector,
  SavableMonthDateSelector,
  YearSelector,
};
