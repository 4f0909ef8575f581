import { localize } from '@tovu/i18n';
import { SplitButton } from '../../../../components/buttonRows/SplitButton';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import './texts';

interface ApplyButtonProps {
  /**
   * Whether the selection can also be added as an employee's home cost centers, where the employee usually
   * works, or as float cost centers, where the employee helps out.
   */
  isSchedulable: boolean;
  /** How many cost centers are selected. */
  count: number;
  /** Whether the cost center tree or one of its branches is still loading. */
  isWaiting: boolean;
  onApply: (type?: 'float' | 'home') => void;
}

export function ApplyButton({ isSchedulable, count, isWaiting, onApply }: ApplyButtonProps) {
  const isDisabled = count === 0 || isWaiting;
  const label = localize('core.apply');
  if (!isSchedulable) {
    return <StyledButton label={label} primary disabled={isDisabled} onClick={() => onApply()} />;
  }
  return (
    <div className="c-add-home-float-apply">
      <SplitButton label={label} isPrimary isDisabled={isDisabled} onClick={() => onApply()}>
        <StyledButton
          label={localize('employee.addFloatCostCenter_s')}
          className="u-no-text-transform"
          onClick={() => onApply('float')}
        />
        <StyledButton
          label={localize('employee.addHomeCostCenter')}
          disabled={count !== 1}
          onClick={() => onApply('home')}
        />
      </SplitButton>
    </div>
  );
}
