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

/** What the inputs of all kinds of identity numbers take. */
export interface NationalIdInputProps
  extends Omit<HideableInputProps, 'mask' | 'masking'>,
    NationalIdCheckProps {
  /** An error is shown, and warnings would be too much. */
  showError?: boolean;
  /** Hides all but the end of the number; with `isCanMask` an eye shows it. */
  isMaskedControl?: boolean;
  isCanMask?: boolean;
  /** The eye works in a disabled input, too. */
  canUnmaskDisabled?: boolean;
  /** What is said of a social security number that is none by the look of it. */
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

/** Warns of numbers that the authority doesn't give out. */
const WarningSSNInput = ({ customWarningMsg, ...props }: NationalIdInputProps) => {
  const [isFocused, setIsFocused] = useState(false);
  const number = String(props.value ?? '').replaceAll('-', '');
  // Nobody is told that the number lacks digits while they type it.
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

/** Identity numbers by kind. They report the number without the signs between its groups. */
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

/** There are none beside an error, nor for a number that is missing or hidden. */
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
