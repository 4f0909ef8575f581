/*
 * Connects one row's date to a form and checks it against the group's other rows before the
 * picker's own check runs. Changes are passed on with the row's index and field.
 */
import { DatePickerControl } from '../formControls/dates/DatePickerControl';
import { type DateField, describeDateInput } from './describeDateInput';
import type { EffectiveDatedRow, EffectiveDatedType } from './EffectiveDatedRow';
import { validateRowDate } from './effectiveDatedValidators';
import type { EffectiveDatesHandlers } from './withEffectiveDatesFunctionality';

interface RowDateControlProps extends Pick<EffectiveDatesHandlers, 'onDateChange'> {
  rows: readonly EffectiveDatedRow[];
  index: number;
  field?: DateField;
  name?: string;
  effectiveDatedType?: EffectiveDatedType;
  isDisabled?: boolean;
  isReadOnly?: boolean;
}

/** A row's date, bound to a form. Reports duplicate dates or, for date ranges, duplicate rows. */
export function RowDateControl({
  rows,
  index,
  field = 'date_from',
  name = '',
  effectiveDatedType,
  onDateChange,
  ...props
}: RowDateControlProps) {
  // The date under check is passed separately, as `rows` may not hold it yet. `checkDate` runs
  // only if the row check returns null or undefined. An index without a row gives an empty date.
  return (
    <DatePickerControl
      {...props}
      {...describeDateInput(rows[index] ?? {}, field, name)}
      validate={(date, own, checkDate) =>
        validateRowDate(rows, index, { [field]: date }, effectiveDatedType) ?? checkDate(date, own)
      }
      onChange={(date) => onDateChange(date, index, field)}
    />
  );
}
