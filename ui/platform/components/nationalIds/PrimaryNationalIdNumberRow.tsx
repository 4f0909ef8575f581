import { localize } from '@tovu/i18n';
import { LayoutColumns } from '../layout/LayoutColumns';
import { SelectUnified } from '../selection/SelectUnified';
import { NATIONAL_ID_CONSTANTS } from './nationalIdConstants';
import { NATIONAL_ID_KINDS } from './nationalIdKinds';
import type { NationalIdTypeConfig } from './nationalIdNumbersUtils';
import { VerificationLink } from './VerificationLink';
import type { NationalIdRowProps } from './withNationalIdRowProps';
import './texts';

type OfNumber =
  | 'value'
  | 'onBlur'
  | 'showError'
  | 'errors'
  | 'isErrorIconShown'
  | 'isReadonly'
  | 'isMaskedControl'
  | 'isCanMask'
  | 'warnings'
  | 'hasWarning'
  | 'isWarningIconShown';

/** The props that a row for an identity number passes on to the input of the number. */
export interface NumberRowProps extends Pick<NationalIdRowProps, OfNumber> {
  /** Whether there is a link for verifying a social security number with the authority. */
  isVeifySSNLinkShown?: boolean;
}

interface PrimaryRowProps extends NumberRowProps {
  type?: string;
  /** The kinds of identity number that the user can select. */
  configSet: readonly NationalIdTypeConfig[];
  isTypeReadonly?: boolean;
  isRequired?: boolean;
  onTypeChanged: (type: string) => void;
  onValueChanged: (value: string) => void;
}

/** An employee's primary identity number, with a select for its kind. */
export function PrimaryNationalIdNumberRow({
  type,
  configSet,
  isTypeReadonly = false,
  isRequired = false,
  isVeifySSNLinkShown,
  onTypeChanged,
  onValueChanged,
  ...number
}: PrimaryRowProps) {
  const { NO_ID_NEEDED } = NATIONAL_ID_CONSTANTS;
  const find = (wanted?: string) => configSet.find(({ id }) => id === wanted);
  const current = find(type);
  if (isTypeReadonly && !current) return null;
  const shown = current ?? find(NO_ID_NEEDED);
  const hasNumber = shown?.id !== NO_ID_NEEDED && shown?._access?.view;
  const NumberInput = hasNumber ? NATIONAL_ID_KINDS[shown.id]?.component : undefined;
  const { showError, errors, isErrorIconShown } = number;
  return (
    <LayoutColumns isForm classNames="m-bottom-align">
      <SelectUnified
        label={localize('employee.primaryIdNumber')}
        options={configSet.map(({ id, display_name }) => ({ value: id, label: display_name }))}
        value={shown?.id}
        // Adds an empty option if the identity number has no kind. Otherwise, the first would look selected.
        allowEmpty={!shown}
        hideEmpty
        required={isRequired}
        isReadOnly={number.isReadonly || isTypeReadonly}
        {...(shown?.id === NO_ID_NEEDED && { error: showError, errors, isErrorIconShown })}
        onChange={onTypeChanged}
      />
      {NumberInput && shown && (
        <NumberInput
          {...number}
          // Mounts a new input for each kind of identity number, since another kind means another number.
          key={shown.id}
          name={shown.id}
          config={shown}
          onChange={onValueChanged}
        />
      )}
      {isVeifySSNLinkShown && type === 'SSN' && <VerificationLink />}
    </LayoutColumns>
  );
}
