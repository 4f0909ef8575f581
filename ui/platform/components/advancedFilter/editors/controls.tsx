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

/** The numbers that the service can hold. */
export const CONDITION_NUMBER_MAX = 2_147_483_647;
export const CONDITION_NUMBER_MIN = -2_147_483_648;

/** The place of one control, or of some words, in the row of a condition. */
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
  /** The field with what can be chosen. */
  list: string;
  kind?: string;
}

type OwnOptions = Omit<ChoiceProps, 'list'> & {
  list?: undefined;
  options?: readonly ConditionOption[];
};

const OPTION_FIELDS = { labelFieldName: 'display_name', valueFieldName: 'value' };

/** A stored condition may have null in place of a list. */
const readOptions = (list: unknown) =>
  (list ?? undefined) as readonly ConditionOption[] | undefined;

/** A choice that is kept as its number. */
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

/** A choice that is kept with its name, so that it can be read when it is no longer offered. */
export function NamedChoice({ name, list, kind, ...select }: ChoiceProps) {
  const { leaf, isError, change } = useLeaf();
  const options = readOptions(leaf[list]);
  const chosen = leaf[name] as ConditionOption | null | undefined;
  const toOption = (value: number) =>
    // What is no longer offered keeps its name.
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
  /** An emptied field stands for 0. */
  isZeroWhenEmpty?: boolean;
}

export function WholeNumber({
  name,
  kind = 'm-field m-number',
  isZeroWhenEmpty,
  ...input
}: WholeNumberProps) {
  const { leaf, isError, change } = useLeaf();
  // The 0 must not get into what is typed next.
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
