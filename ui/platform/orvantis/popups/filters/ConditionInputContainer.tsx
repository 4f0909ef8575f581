import { localize } from '@tovu/i18n';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { ValueInputComponent } from '../../controls/ValueInputComponent';
import type { ValueFormat } from '../../formats/formatServices';
import {
  getConditionLabel,
  hasTwoValues,
  type PivotConditionId,
} from '../../rules/filterConditions';
import type { ConditionInputValue, ConditionState } from './pivotFilterUtils';
import './ConditionInput.css';
import './texts';

interface ConditionInputProps {
  settings: ConditionState;
  conditions: readonly PivotConditionId[];
  /** The data type of the values that the condition compares. */
  dataType?: string;
  formatSettings?: ValueFormat;
  aggregation?: string;
  isFixedFraction?: boolean;
  isReadOnly?: boolean;
  label?: string;
  /** Called with the new settings. After a change of the condition, the values are empty. */
  onInputChange: (settings: ConditionState) => void;
}

/** A select for a filter's condition, and inputs for the condition's values. */
export function ConditionInputContainer({
  settings: { condition, inputValue },
  conditions,
  label,
  isReadOnly,
  onInputChange,
  ...value
}: ConditionInputProps) {
  const renderValue = (name: keyof ConditionInputValue, valueLabel: string) => (
    <div className="c-condition-input__value">
      <ValueInputComponent
        {...value}
        condition={condition}
        name={name}
        isReadOnly={isReadOnly}
        value={inputValue[name]}
        ariaLabel={[label, localize(valueLabel)].filter(Boolean).join(', ')}
        onChange={(entered) =>
          onInputChange({ condition, inputValue: { ...inputValue, [name]: entered } })
        }
      />
    </div>
  );
  return (
    <div className="c-condition-input">
      <SelectUnified
        label={label}
        displayLabel={Boolean(label)}
        ariaLabel={label ? undefined : localize('core.condition')}
        options={conditions.map((id) => ({ value: id, label: getConditionLabel(id) }))}
        value={condition}
        isReadOnly={isReadOnly}
        onChange={(next) => onInputChange({ condition: next, inputValue: {} })}
      />
      {renderValue('input-1', 'core.value')}
      {hasTwoValues(condition) &&
        renderValue('input-2', 'reports.pivotPopups.conditionalFormatting.secondValue')}
    </div>
  );
}
