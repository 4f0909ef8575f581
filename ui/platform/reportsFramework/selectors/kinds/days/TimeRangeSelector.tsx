/*
 * Edits one day and a start and end time within it, stored side by side in the parameters: `Date`
 * as text, `TimeFrom` and `TimeTo` as milliseconds after midnight. Each change goes straight up
 * through `onChange` with the other parameters copied, and the fields draw what comes back.
 * Defaults from the options stand in for values that aren't stored, until the user empties the
 * field.
 */
import { localize } from '@tovu/i18n';
import { TimeInput2 } from '../../../../components/formControls/time/TimeInput2';
import { parseTime24hourToMilliseconds } from '../../../../core/dates/dateFormatUtils';
import type { SelectorProps } from '../../SelectorProps';
import { DayField } from '../dates/DayField';
import { readBounds, UNFINISHED } from '../dates/dayChecks';
import { toTimeOfDay } from './timeRange';
import { useDefaultValue } from './useDefaultValue';
import './texts';
import '../dates/dateFields.css';

/** Selects a range of time within one day. */
export function TimeRangeSelector({ options, parameters, onChange }: SelectorProps) {
  const [day, noteEmptied] = useDefaultValue(parameters.Date, options.default_date);
  const error = Boolean(parameters.errors?.length);
  return (
    <div className="c-date-fields">
      <DayField
        {...readBounds(options)}
        hasErrors={parameters.hasErrors}
        name="date"
        label={localize('core.date')}
        value={day}
        isRequired
        error={error}
        onChange={(date) => {
          // `undefined` stands for a half-typed date: the stored `Date` stays, and `UNFINISHED` is
          // laid over the parameters. An emptied field gives an empty text instead, which is
          // stored as the new `Date`.
          if (date === undefined) return onChange({ ...parameters, ...UNFINISHED });
          noteEmptied(!date);
          return onChange({ ...parameters, Date: date, hasErrors: false });
        }}
      />
      <div className="c-date-fields__row">
        <TimeField
          name="timeFrom"
          label={localize('core.from')}
          value={parameters.TimeFrom}
          defaultValue={options.default_from}
          error={error}
          onChange={(TimeFrom) => onChange({ ...parameters, TimeFrom })}
        />
        <TimeField
          name="timeTo"
          label={localize('core.to')}
          value={parameters.TimeTo}
          defaultValue={options.default_to}
          error={error}
          onChange={(TimeTo) => onChange({ ...parameters, TimeTo })}
        />
      </div>
    </div>
  );
}

interface TimeFieldProps {
  name: string;
  label: string;
  /** The time in the field, in ms after midnight. */
  value: unknown;
  defaultValue: unknown;
  error: boolean;
  onChange: (milliseconds: number | '') => void;
}

function TimeField({ value, defaultValue, onChange, ...props }: TimeFieldProps) {
  const [shown, noteEmptied] = useDefaultValue(value, defaultValue);
  return (
    <TimeInput2
      {...props}
      isRequired
      value={toTimeOfDay(shown)}
      onChange={(time) => {
        noteEmptied(!time);
        // `??` rather than `||`, because midnight is 0 ms and has to be kept. 10:15 becomes
        // 36,900,000, and only a missing result is stored as an empty text.
        onChange(parseTime24hourToMilliseconds(time) ?? '');
      }}
    />
  );
}
