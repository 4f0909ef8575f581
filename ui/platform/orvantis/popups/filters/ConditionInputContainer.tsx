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
  /** Of what is compared. */
  dataType?: string;
  formatSettings?: ValueFormat;
  aggregation?: string;
  isFixedFraction?: boolean;
  isReadOnly?: boolean;
  label?: string;
  /** Another condition has no values yet. */
  onInputChange: (settings: ConditionState) => void;
}

/** A condition, and with what it compares. */
export function ConditionInputContainer({
  settings: { condition, inputValue },
  conditions,
  label,
  isReadOnly,
  onInputChange,
  ...value
}: ConditionInputProps) {
  const drawValue = (name: keyof ConditionInputValue, valueLabel: string) => (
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
      {drawValue('input-1', 'core.value')}
      {hasTwoValues(condition) &&
        drawValue('input-2', 'reports.pivotPopups.conditionalFormatting.secondValue')}
    </div>
  );
}
