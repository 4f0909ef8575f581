import type { FunctionComponent } from 'react';
import { wrapper } from '../../core/react/wrapper';
import type { NationalIdInputProps } from './nationalIdInputs';
import type { NationalIdTypeConfig } from './nationalIdNumbersUtils';

/** What an input takes in the list of somebody's numbers. */
export interface NationalIdRowProps extends NationalIdInputProps {
  config: NationalIdTypeConfig;
  isReadonly?: boolean;
}

/** Lets the configuration of a kind name its input, and say who may change it. */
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
