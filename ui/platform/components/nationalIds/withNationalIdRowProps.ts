import type { FunctionComponent } from 'react';
import { wrapper } from '../../core/react/wrapper';
import type { NationalIdInputProps } from './nationalIdInputs';
import type { NationalIdTypeConfig } from './nationalIdNumbersUtils';

/** The props of an input in the list of an employee's identity numbers. */
export interface NationalIdRowProps extends NationalIdInputProps {
  config: NationalIdTypeConfig;
  isReadonly?: boolean;
}

/** Sets the label of an identity number's input, and whether it is read-only, by the number's kind. */
export const withNationalIdRowProps =
  ({ getDisplayName }: { getDisplayName: () => string }) =>
  (Input: FunctionComponent<NationalIdInputProps>): FunctionComponent<NationalIdRowProps> =>
    Object.assign(wrapper('withNationalIdRowProps', toRowInputProps)(Input), {
      displayName: getDisplayName(),
    });

export const toRowInputProps = ({
  config,
  value,
  displayLabel = false,
  isReadonly,
  showError = false,
}: NationalIdRowProps) => ({
  label: config.display_name,
  value: value ?? '',
  displayLabel,
  showError,
  error: showError,
  isReadOnly: isReadonly || !config._access?.edit,
});
