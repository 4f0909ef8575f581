import { localize } from '@tovu/i18n';
import { type FunctionComponent, useState } from 'react';
import type { StatusProps } from '../formControls/baseInput/fieldStatus';
import type { Candidate } from '../formControls/control/checks';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import { scrollAfterFocus } from '../formControls/inputs/scrollAfterFocus';
import type { HideableInputProps, Masking } from '../formControls/patterns/HideableInput';
import { PatternInput } from '../formControls/patterns/PatternInput';
import {
  checkStandardNationalId,
  isPlausibleSSN,
  type NationalIdCheckProps,
} from './checkNationalId';
import { NATIONAL_ID_PATTERNS, type StandardNationalIdKind } from './nationalIdConstants';
import '../../core/text/texts';

/** The props that the inputs for all kinds of identity numbers have in common. */
export interface NationalIdInputProps
  extends Omit<HideableInputProps, 'mask' | 'masking'>,
    NationalIdCheckProps {
  /** Whether an error about the identity number is shown. Warnings are then hidden. */
  showError?: boolean;
  /** Whether all but an identity number's end is masked. With `isCanMask`, an eye button shows it. */
  isMaskedControl?: boolean;
  isCanMask?: boolean;
  /** Whether the button that shows a masked number works in a disabled input, too. */
  canUnmaskDisabled?: boolean;
  /** The warnings for a social security number that can't exist. */
  customWarningMsg?: readonly string[];
}

type NationalIdInput = FunctionComponent<NationalIdInputProps> & {
  validate(candidate: Candidate<NationalIdCheckProps>): FieldErrors;
};

const Field = scrollAfterFocus(PatternInput);

function createInput(kind: StandardNationalIdKind): NationalIdInput {
  const { PATTERN_VALUE, PATTERN_SEPARATOR, PLACEHOLDER } = NATIONAL_ID_PATTERNS[kind];
  const Input = ({ onChange, ...props }: NationalIdInputProps) => (
    <Field
      {...props}
      {...getWarnings(props)}
      pattern={PATTERN_VALUE}
      placeholder={PLACEHOLDER}
      masking={getMasking(props)}
      onChange={(text, name) => onChange?.(text.replaceAll(PATTERN_SEPARATOR, ''), name)}
    />
  );
  return Object.assign(Input, {
    displayName: `${kind}Input`,
    validate: (candidate: Candidate<NationalIdCheckProps>) =>
      checkStandardNationalId(kind, candidate),
  });
}

const PlainSSNInput = createInput('SSN');

/** Shows a warning for social security numbers that the authority doesn't assign. */
const WarningSSNInput = ({ customWarningMsg, ...props }: NationalIdInputProps) => {
  const [isFocused, setIsFocused] = useState(false);
  const number = String(props.value ?? '').replaceAll('-', '');
  // While the user is typing, missing digits don't cause a warning.
  const isUnfinished = isFocused && number.length < 9;
  const isFine = isUnfinished || hasWarnings(props) || isPlausibleSSN(number);
  return (
    <PlainSSNInput
      {...props}
      {...(!isFine && {
        warnings: customWarningMsg ?? [localize('core.validationErrors.invalidSSNValue')],
        hasWarning: true,
        isWarningIconShown: true,
      })}
      onFocus={(event) => {
        setIsFocused(true);
        props.onFocus?.(event);
      }}
      onBlur={(event) => {
        setIsFocused(false);
        props.onBlur?.(event);
      }}
    />
  );
};

/** As in all inputs for identity numbers, the value doesn't contain the separators between digits. */
export const SSNInput: NationalIdInput = Object.assign(WarningSSNInput, {
  displayName: PlainSSNInput.displayName,
  validate: PlainSSNInput.validate,
});
export const BSNInput = createInput('BSN');
export const SINInput = createInput('SIN');
export const NINInput = createInput('NIN');
export const NSSInput = createInput('NSS');
export const TFNInput = createInput('TFN');

export const getMasking = (props: NationalIdInputProps): Masking => ({
  enabled: props.isMaskedControl,
  canMask: props.isCanMask,
  canUnmaskDisabled: props.canUnmaskDisabled,
});

const hasWarnings = ({ warnings, hasWarning, isWarningIconShown }: StatusProps) =>
  Boolean(warnings?.length || hasWarning || isWarningIconShown);

/** Returns the warnings about an identity number: none beside an error, or if it is missing or masked. */
export function getWarnings({
  showError,
  value,
  warnings,
  hasWarning,
  isWarningIconShown,
}: NationalIdInputProps): StatusProps {
  if (showError || !value || String(value).includes('*')) {
    return { warnings: [], hasWarning: false, isWarningIconShown: false };
  }
  return { warnings, hasWarning, isWarningIconShown };
}
