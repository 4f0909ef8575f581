import { type ComponentProps, useContext } from 'react';
import { bindPartsToForm } from '../formControls/control/bindPartsToForm';
import { FormControlContext } from '../formControls/control/FormControlContext';
import { callOnChange } from '../formControls/control/inputUtils';
import { isChoiceLeftToOwner } from '../selection/isChoiceLeftToOwner';
import { EffectiveDatedGroupConfigField } from './EffectiveDatedGroupConfigField';
import { EFFECTIVE_DATED_TYPE, type EffectiveDatedRow, ERROR_SHAPES } from './EffectiveDatedRow';
import { type RowsRules, validateEffectiveDatedRows } from './validateEffectiveDatedRows';

type Rows = readonly EffectiveDatedRow[];
type FieldProps = ComponentProps<typeof EffectiveDatedGroupConfigField> & RowsRules;

/** A field with values that each apply from a date. By default, it shows errors when the form does. */
function FieldInForm(props: FieldProps) {
  const { displayErrors } = useContext(FormControlContext);
  return <EffectiveDatedGroupConfigField isErrorVisible={displayErrors} {...props} />;
}

/**
 * `EffectiveDatedGroupConfigField` bound to a form. Its validation returns errors by field name, so rows are
 * marked only if `errorsShape` is "MAP".
 */
export class EffectiveDatedGroupConfigFieldControl extends bindPartsToForm<Rows, FieldProps>(
  'EffectiveDatedGroupConfigFieldControl',
  FieldInForm,
  ({ value, props }) => validateEffectiveDatedRows({ value: value as Rows, props }),
) {
  static readonly EFFECTIVE_DATED_TYPE = EFFECTIVE_DATED_TYPE;
  static readonly ERROR_SHAPES = ERROR_SHAPES;

  override onChange(rows: Rows) {
    if (!isChoiceLeftToOwner()) return super.onChange(rows);
    callOnChange(rows, this.props);
    this.setState({ dirty: true });
    this.validateValue();
  }

  override getErrors() {
    return this.state.errors;
  }
}
