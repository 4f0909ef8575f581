/*
 * Builds the table that leads from the key of an identity number's kind to its input and its
 * validation. Standard inputs are wrapped first, so that a row's config sets their label and
 * whether they are read-only. The custom kinds all share one component, which enters the table
 * unwrapped.
 */
import type { FunctionComponent } from 'react';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import { CustomNationalIdNumberInput } from './CustomNationalIdNumberInput';
import { checkNationalId } from './checkNationalId';
import { CUSTOM_NATIONAL_ID_KINDS } from './nationalIdConstants';
import {
  BSNInput,
  type NationalIdInputProps,
  NINInput,
  NSSInput,
  SINInput,
  SSNInput,
  TFNInput,
} from './nationalIdInputs';
import type { NationalIdTypeConfig } from './nationalIdNumbersUtils';
import { type NationalIdRowProps, withNationalIdRowProps } from './withNationalIdRowProps';

interface NationalIdKind {
  key: string;
  component: FunctionComponent<NationalIdRowProps>;
  validate(
    value: unknown,
    required: boolean,
    props: { configSet?: readonly NationalIdTypeConfig[] },
  ): FieldErrors;
}

/**
 * The wrapped input keeps its name, so the one for SSN is still called "SSNInput".
 */
const toRow = (Input: FunctionComponent<NationalIdInputProps>) =>
  withNationalIdRowProps({ getDisplayName: () => Input.displayName ?? '' })(Input);

const COMPONENTS: Record<string, NationalIdKind['component']> = {
  SSN: toRow(SSNInput),
  BSN: toRow(BSNInput),
  SIN: toRow(SINInput),
  NIN: toRow(NINInput),
  NSS: toRow(NSSInput),
  TFN: toRow(TFNInput),
  ...Object.fromEntries(
    CUSTOM_NATIONAL_ID_KINDS.map((kind) => [kind, CustomNationalIdNumberInput]),
  ),
};

/** The input and the rules of each kind of identity number. */
export const NATIONAL_ID_KINDS: Record<string, NationalIdKind> = Object.fromEntries(
  Object.entries(COMPONENTS).map(([key, component]) => [
    key,
    {
      key,
      component,
      // The key is bound here, so callers pass only the value, whether it is required, and the
      // props.
      validate: (value, required, props) => checkNationalId(key, value, required, props),
    } satisfies NationalIdKind,
  ]),
);
