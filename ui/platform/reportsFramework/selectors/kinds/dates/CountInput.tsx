/*
 * Builds the three fields that take a number of days, weeks or months, each with a checkbox for
 * the current one. A factory closes over the parameter names and labels, so the fields share one
 * behavior: stored values come in as props, and edits go out through `onChange` under the names of
 * their kind.
 */
import { localize } from '@tovu/i18n';
import { NumInput } from '../../../../components/formControls/numbers/NumInput';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { capitalize } from '../../../../core/text/stringUtils';
import { readFlag, readNumber, writeFlag } from '../../parameterValues';
import type { EditedParameters } from '../../SelectorProps';
import { MOST_COUNTED, readCount } from './calendarRangeUtils';
import './texts';
import './dates.css';

interface CountKind {
  countName: string;
  flagName: string;
  /**
   * Labels are functions, so that their text is looked up on render, not once when the module
   * loads.
   */
  getLabel: () => string;
  getFlagLabel: () => string;
  /** The name of the checkbox that includes the current day, week or month. */
  flagField: string;
}

interface CountInputProps {
  count: unknown;
  isIncluded: unknown;
  hasErrors?: boolean;
  onChange: (changes: EditedParameters) => void;
}

/** Creates a field for a number of days, weeks or months, and a checkbox to include the current one. */
function createCountInput(name: string, kind: CountKind) {
  const { countName, flagName, getLabel, getFlagLabel, flagField } = kind;

  // The number and its error state go out in one change, so that they can't disagree. An emptied
  // field stores null, and 7 is stored as the text `7`; `readCount` decides whether the number is
  // usable.
  const CountInput = ({ count, isIncluded, hasErrors, onChange }: CountInputProps) => (
    <div className="c-count-input">
      <NumInput
        label={capitalize(getLabel())}
        name={countName}
        value={readNumber(count) ?? null}
        min={1}
        max={MOST_COUNTED}
        fraction={0}
        negative={false}
        isRequired
        error={hasErrors}
        onChange={(value) =>
          onChange({
            [countName]: value === null ? null : String(value),
            hasErrors: readCount(value) === undefined,
          })
        }
      />
      <CheckBox
        label={capitalize(getFlagLabel())}
        name={flagField}
        modifiers="m-field-height"
        checked={readFlag(isIncluded)}
        onChange={(isOn) => onChange({ [flagName]: writeFlag(isOn) })}
      />
    </div>
  );
  // All three components come from the same inner function, so without this they would share the
  // name `CountInput` in React's tools.
  CountInput.displayName = name;
  return CountInput;
}

/**
 * Created once at module level: a component made during a render would be a new type each time,
 * and React would remount the field and lose the focus.
 */
export const DaysNumberInput = createCountInput('DaysNumberInput', {
  countName: 'CalendarNDays',
  flagName: 'CalendarNDaysIncludeToday',
  getLabel: () => localize('core.days'),
  getFlagLabel: () => localize('reports.includeToday'),
  flagField: 'includeToday',
});

export const WeeksNumberInput = createCountInput('WeeksNumberInput', {
  countName: 'CalendarNWeeks',
  flagName: 'CalendarNWeeksIncludeCurrent',
  getLabel: () => localize('core.weeks'),
  getFlagLabel: () => localize('reports.includeCurrentWeek'),
  flagField: 'includeCurrent',
});

export const MonthsNumberInput = createCountInput('MonthsNumberInput', {
  countName: 'CalendarNMonths',
  flagName: 'CalendarNMonthsIncludeCurrent',
  getLabel: () => localize('reports.months'),
  getFlagLabel: () => localize('reports.includeCurrentMonth'),
  flagField: 'includeCurrent',
});
