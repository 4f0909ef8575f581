/*
 * Edits a month selection whose type picks one of three editors: a single month, a range of
 * months, or a range defined relative to today. The selected type also supplies the options that
 * its editor works with. Editors report only what has changed, and `merge` puts that on top of the
 * stored parameters. Because of this, an old error stays until a change overwrites it, so finished
 * changes carry their own error state.
 */
import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { DateRangeValidator } from '../../../model/dateValidators';
import { readRecords, readText } from '../../parameterValues';
import type { EditedParameters, SelectorProps } from '../../SelectorProps';
import { ChosenDays } from '../dates/ChosenDays';
import { MonthsNumberInput } from '../dates/CountInput';
import { readCount } from '../dates/calendarRangeUtils';
import { DayField } from '../dates/DayField';
import { UNFINISHED } from '../dates/dayChecks';
import { useUnfinishedFields } from '../dates/useUnfinishedFields';
import { describeDefinedMonths, getSavableMonthInitialParameters } from './savableMonthChoices';
import {
  findDefinedRange,
  findMonthType,
  getMonthCount,
  getSavableMonthDate,
  SAVABLE_MONTH_TYPES,
  type SavableMonthOptions,
} from './savableMonths';
import './texts';
import '../dates/dateFields.css';

interface MonthTypeEditorProps {
  parameters: EditedParameters;
  options: SavableMonthOptions;
  /** Takes only those of the selector's parameters that have changed. */
  onChange: (changes: EditedParameters) => void;
}

/**
 * A type that isn't listed here gets no editor, and the list of types is marked as wrong. The
 * editors are function declarations, so they can be used above the place where they are written.
 */
const EDITORS: ReadonlyMap<string, ComponentType<MonthTypeEditorProps>> = new Map<
  string,
  ComponentType<MonthTypeEditorProps>
>([
  [SAVABLE_MONTH_TYPES.SPECIFIC_MONTH, SpecificMonthDateSelector],
  [SAVABLE_MONTH_TYPES.DEFINED_MONTH, DefinedMonthDateSelector],
  [SAVABLE_MONTH_TYPES.SPECIFIC_MONTH_RANGE, SpecificMonthDateRangeSelector],
]);

/**
 * Spread into a change to clear errors left over from an earlier one, since merging alone would
 * keep them.
 */
const NO_ERRORS = { hasErrors: false, errors: [], errorsAsObjects: [] };

/** Selects a month, a range of months, or a month relative to the current one. */
export function SavableMonthDateSelector({ options, parameters, onChange }: SelectorProps) {
  const monthType = readText(parameters.monthType);
  // An unknown type falls back to empty options.
  const type = findMonthType(options, monthType) ?? {};
  const merge = useEvent((changes: EditedParameters) => onChange({ ...parameters, ...changes }));

  // Starts the new type with its initial values. Only a range can be wrong from the start, so it
  // is checked at once, while the other types start without errors. `monthType` comes last so that
  // no initial value can replace it.
  const chooseType = (next: string) => {
    const initial = getSavableMonthInitialParameters(
      parameters,
      findMonthType(options, next),
      next,
    );
    const isRange = next === SAVABLE_MONTH_TYPES.SPECIFIC_MONTH_RANGE;
    merge({
      ...initial,
      ...(isRange ? checkRange(initial?.from, initial?.to) : NO_ERRORS),
      monthType: next,
    });
  };
  const Editor = EDITORS.get(monthType);
  return (
    <div className="c-date-fields">
      <SelectUnified
        name="monthType"
        label={localize('core.type')}
        options={readRecords(options.types)}
        valueFieldName="id"
        value={monthType}
        error={!Editor}
        onChange={chooseType}
      />
      {Editor && <Editor parameters={parameters} options={type} onChange={merge} />}
    </div>
  );
}

function SpecificMonthDateSelector({ parameters, onChange }: MonthTypeEditorProps) {
  return (
    <DayField
      hasErrors={parameters.hasErrors}
      name="selectedMonth"
      calendarStep="month"
      label={localize('reports.groupBy_month')}
      value={getSavableMonthDate(parameters)}
      error={Boolean(parameters.errors?.length)}
      onChange={(day) => {
        // Three cases: undefined is a half-typed month, an empty text is a cleared one and asks
        // for a month, and anything else is turned into the day to store.
        if (day === undefined) return onChange(UNFINISHED);
        if (!day) return onChange({ hasErrors: true, errors: [localize('reports.chooseMonth')] });
        const selectedMonth = getSavableMonthDate({ ...parameters, selectedMonth: day });
        return onChange({ ...NO_ERRORS, selectedMonth });
      }}
    />
  );
}

/**
 * As many days as a leap year has, so twelve whole months fit in any year.
 */
const MOST_DAYS = 366;

/**
 * Serves both a newly chosen type and each edit of a field, so the same limit holds in both cases.
 */
const checkRange = (from: unknown, to: unknown) =>
  new DateRangeValidator({ maxDays: MOST_DAYS }).validate({
    fromDate: readText(from),
    toDate: readText(to),
  });

function SpecificMonthDateRangeSelector({ parameters, onChange }: MonthTypeEditorProps) {
  const noteUnfinished = useUnfinishedFields();
  const renderField = (type: 'from' | 'to', label: string) => (
    <DayField
      hasErrors={parameters.hasErrors}
      name={type}
      calendarStep="month"
      label={label}
      value={parameters[type]}
      onChange={(date) => {
        // Called on every change, with false as soon as the date is whole. Its answer decides
        // whether the range is checked or just marked as unfinished.
        const isUnfinished = noteUnfinished(type, date === undefined);
        // A half-typed date changes nothing here, so the former one stays stored.
        const change =
          date === undefined ? {} : { [type]: getSavableMonthDate(parameters, { date, type }) };
        // `parameters` still holds the old dates at this point. The new one has to be laid over
        // them, or the check would judge the range before the edit.
        const { from, to } = { ...parameters, ...change };
        onChange({ ...change, ...(isUnfinished ? UNFINISHED : checkRange(from, to)) });
      }}
    />
  );
  return (
    <div className="c-date-fields__row">
      {renderField('from', localize('core.from'))}
      {renderField('to', localize('core.to'))}
    </div>
  );
}

function DefinedMonthDateSelector({ parameters, options, onChange }: MonthTypeEditorProps) {
  const range = findDefinedRange(parameters, options);
  // Undefined if the range takes no number; the number field is then left out.
  const count = getMonthCount(parameters, range);
  const months = describeDefinedMonths(parameters, options);
  // Each change stores all visible values. Otherwise, "the last N months" could lack its number.
  const change = (changes: EditedParameters) => {
    const next = { ...parameters, ...changes };
    // Counts with the range as it will be after the change, since another range may need a number
    // that the present one doesn't have, or the other way round.
    const counted = getMonthCount(next, findDefinedRange(next, options));
    // A range without a number is fine. One that needs a number is an error as long as `readCount`
    // finds none in it.
    const isMissing = counted !== undefined && !readCount(counted);
    onChange({
      ...changes,
      ...(counted !== undefined && { calendarNMonths: counted }),
      hasErrors: isMissing,
    });
  };
  return (
    <>
      <SelectUnified
        name="rangeType"
        label={localize('core.SELECTED')}
        options={readRecords(options.ranges)}
        valueFieldName="id"
        value={readText(parameters.rangeType)}
        error={!range}
        onChange={(rangeType) => change({ rangeType })}
      />
      {count !== undefined && (
        <MonthsNumberInput
          count={count}
          isIncluded={parameters.calendarNMonthsIncludeCurrent}
          hasErrors={!readCount(count)}
          onChange={({ CalendarNMonths, CalendarNMonthsIncludeCurrent: isIncluded }) =>
            change(
              isIncluded === undefined
                ? { calendarNMonths: CalendarNMonths ?? '' }
                : { calendarNMonthsIncludeCurrent: isIncluded },
            )
          }
        />
      )}
      <p className="c-date-fields__chosen" aria-live="polite">
        {months && <ChosenDays head={localize('reports.selectedMonths')} days={months} />}
      </p>
    </>
  );
}
