import { type ReactNode, useState } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { NumInput } from '../../formControls/numbers/NumInput';
import { SelectUnified, type SelectUnifiedProps } from '../../selection/SelectUnified';
import {
  type ConditionOption,
  findOptionLabel,
  withDeletedOption,
} from '../conditions/optionLabels';
import { useLeaf } from './LeafContext';

/** The service stores numbers as 32-bit integers. */
export const CONDITION_NUMBER_MAX = 2_147_483_647;
export const CONDITION_NUMBER_MIN = -2_147_483_648;

/** Wraps a control, or a text, in the row of a filter's condition. */
export const Place = ({ kind = 'm-field', children }: { kind?: string; children: ReactNode }) => (
  <div className={classNames('legacy-f-do-not-use c-expr-builder__field', kind)}>{children}</div>
);

export const Words = ({ kind = 'm-text', children }: { kind?: string; children: ReactNode }) => (
  <Place kind={kind}>
    <span>{children}</span>
  </Place>
);

interface ChoiceProps extends Pick<SelectUnifiedProps, 'allowEmpty' | 'ariaLabel'> {
  name: string;
  /** The name of the condition's field that contains the options. */
  list: string;
  kind?: string;
}

type OwnOptions = Omit<ChoiceProps, 'list'> & {
  list?: undefined;
  options?: readonly ConditionOption[];
};

const OPTION_FIELDS = { labelFieldName: 'display_name', valueFieldName: 'value' };

/** Reads a condition's list of options. Stored conditions may have null instead of the list. */
const readOptions = (list: unknown) =>
  (list ?? undefined) as readonly ConditionOption[] | undefined;

/** A select that stores the number of the selected option. */
export function NumberChoice({ name, kind, ...props }: ChoiceProps | OwnOptions) {
  const { leaf, isError, change } = useLeaf();
  const { list, ...select } = props;
  const options = list === undefined ? props.options : readOptions(leaf[list]);
  return (
    <Place kind={kind}>
      <SelectUnified
        {...select}
        {...OPTION_FIELDS}
        name={name}
        value={leaf[name]}
        options={options}
        disabled={!options}
        error={isError}
        onChange={(value) => change({ [name]: value === '' ? null : Number(value) })}
      />
    </Place>
  );
}

/** A select that stores the option's name as well, for options that are no longer offered. */
export function NamedChoice({ name, list, kind, ...select }: ChoiceProps) {
  const { leaf, isError, change } = useLeaf();
  const options = readOptions(leaf[list]);
  const chosen = leaf[name] as ConditionOption | null | undefined;
  const toOption = (value: number) =>
    // Keeps the stored name of the selected option, which may no longer be offered.
    value === chosen?.value ? chosen : { value, display_name: findOptionLabel(options, value) };
  return (
    <Place kind={kind}>
      <SelectUnified
        {...select}
        {...OPTION_FIELDS}
        name={name}
        value={chosen?.value}
        options={options && withDeletedOption(options, chosen)}
        disabled={!options}
        error={isError}
        onChange={(text) => change({ [name]: text === '' ? undefined : toOption(Number(text)) })}
      />
    </Place>
  );
}

interface WholeNumberProps {
  name: string;
  ariaLabel: string;
  kind?: string;
  maxlength?: number;
  /** Whether an emptied field is stored as 0. */
  isZeroWhenEmpty?: boolean;
}

export function WholeNumber({
  name,
  kind = 'm-field m-number',
  isZeroWhenEmpty,
  ...input
}: WholeNumberProps) {
  const { leaf, isError, change } = useLeaf();
  // Whether the user has emptied the field. It then stays empty until it is left, though 0 is stored.
  const [isEmptied, setIsEmptied] = useState(false);
  const value = isEmptied ? null : leaf[name];
  return (
    <Place kind={kind}>
      <NumInput
        {...input}
        name={name}
        value={value === undefined || value === null ? null : Number(value)}
        fraction={0}
        min={CONDITION_NUMBER_MIN}
        max={CONDITION_NUMBER_MAX}
        error={isError}
        onChange={(number) => {
          setIsEmptied(number === null);
          change({ [name]: number ?? (isZeroWhenEmpty ? 0 : null) });
        }}
        onBlur={() => setIsEmptied(false)}
      />
    </Place>
  );
}
