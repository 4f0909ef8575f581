import { localize } from '@tovu/i18n';
import { SelectUnified, type SelectUnifiedProps } from '../../selection/SelectUnified';
import '../texts';

interface RiskFactorSelectProps {
  value?: string;
  onChange: (value: string) => void;
  isLeftLabel?: boolean;
}

/** Creates the select that filters a table of values by risk factor. */
export function createRiskFactorSelect({ options }: Pick<SelectUnifiedProps, 'options'>) {
  const RiskFactorSelect = (props: RiskFactorSelectProps) => (
    <SelectUnified {...props} label={localize('aml.riskFactor')} options={options} allowEmpty />
  );
  return RiskFactorSelect;
}
