/*
 * Supplies the components for inputs that stand alone, one for each kind of input, and leaves the
 * rest to `renderCustomField`. There, `describeInput` turns the config into a kind and its props,
 * and the kind selects the component from this table. Field types can share a kind: `INT`,
 * `NUMERIC` and `FLOAT` all arrive as `Num`.
 */
import { SimpleComboBox } from '../comboBoxes/SimpleComboBox';
import { DatePickerUnified } from '../formControls/dates/DatePickerUnified';
import { LinkInput } from '../formControls/inputs/LinkInput';
import { TextAreaUnified } from '../formControls/inputs/TextAreaUnified';
import { TextInput } from '../formControls/inputs/TextInput';
import { CurrencyInput } from '../formControls/numbers/CurrencyInput';
import { NumInput } from '../formControls/numbers/NumInput';
import { TimeInput2 } from '../formControls/time/TimeInput2';
import { EmployeeSingleSelectReportLookup } from '../lookupsReportBased/catalog/EmployeeReportLookups';
import { CheckBox } from '../selection/CheckBox';
import { SelectUnified } from '../selection/SelectUnified';
import { getFieldType } from './customFieldConfig';
import { type CustomFieldProps, renderCustomField } from './renderCustomField';

/** Renders a company's custom field with the input for its type. */
export const CustomField = (props: CustomFieldProps) =>
  renderCustomField(
    {
      Text: TextInput,
      TextArea: TextAreaUnified,
      Num: NumInput,
      Currency: CurrencyInput,
      Select: SelectUnified,
      ComboBox: SimpleComboBox,
      DatePicker: DatePickerUnified,
      Time: TimeInput2,
      Link: LinkInput,
      CheckBox,
      Employee: EmployeeSingleSelectReportLookup,
    },
    props,
  );
CustomField.displayName = 'CustomField';
// Rendering goes by `type` alone, so a field with `options` becomes a list only if the caller
// first stores this function's result in `type`.
CustomField.getFieldType = getFieldType;
