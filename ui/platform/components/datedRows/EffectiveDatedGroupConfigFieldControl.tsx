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

/** Shows errors when its form does, unless the owner decides that. */
function FieldInForm(props: FieldProps) {
  const { displayErrors } = useContext(FormControlContext);
  return <EffectiveDatedGroupConfigField isErrorVisible={displayErrors} {...props} />;
}

/**
 * The same rows bound to a form. What is wrong comes by field names, so that rows are marked only with
 * `errorsShape` "MAP".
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
