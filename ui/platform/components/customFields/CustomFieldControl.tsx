/*
 * Supplies the form-bound counterpart of each input in `CustomField`, again keyed by the kind that
 * `describeInput` returns. The final `true` tells it that the inputs are in a form, which changes
 * lists: `addEmpty` then decides about the empty option, and `labelFieldName` is respected.
 * Checking is separate from rendering and runs through the static `validate`.
 */
import { SimpleComboBoxControl } from '../comboBoxes/SimpleComboBoxControl';
import { DatePickerControl } from '../formControls/dates/DatePickerControl';
import { LinkInputControl } from '../formControls/inputs/LinkInputControl';
import { TextAreaUnifiedControl } from '../formControls/inputs/TextAreaUnifiedControl';
import { TextInputControl } from '../formControls/inputs/TextInputControl';
import { CurrencyInputControl } from '../formControls/numbers/CurrencyInputControl';
import { NumInputControl } from '../formControls/numbers/NumInputControl';
import { TimeInputControl2 } from '../formControls/time/TimeInputControl';
import { EmployeeSingleSelectReportLookupControl } from '../lookupsReportBased/catalog/EmployeeReportLookups';
import { CheckBoxControl } from '../selection/CheckBoxControl';
import { SelectControl } from '../selection/SelectUnifiedControl';
import { checkCustomField } from './checkCustomField';
import { type CustomFieldProps, renderCustomField } from './renderCustomField';

/** A company's custom field, bound to a form. */
export const CustomFieldControl = (props: CustomFieldProps) =>
  renderCustomField(
    {
      Text: TextInputControl,
      TextArea: TextAreaUnifiedControl,
      Num: NumInputControl,
      Currency: CurrencyInputControl,
      Select: SelectControl,
      ComboBox: SimpleComboBoxControl,
      DatePicker: DatePickerControl,
      Time: TimeInputControl2,
      Link: LinkInputControl,
      CheckBox: CheckBoxControl,
      Employee: EmployeeSingleSelectReportLookupControl,
    },
    props,
    true,
  );
CustomFieldControl.displayName = 'CustomFieldControl';
// Checks the candidate's own `value`, not the one in `customFiledCfg`, which may be older than
// what the user has entered.
CustomFieldControl.validate = checkCustomField;
