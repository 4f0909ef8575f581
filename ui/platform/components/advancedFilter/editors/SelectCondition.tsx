/*
 * Shows a select for a condition that stores one option with its name. The options come from the
 * condition itself or, if it has none, from useConditionData. Once they are there, a condition
 * that must have a value gets the first option through an effect; later choices by the user go
 * through onChange as well.
 */
import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { Spinner } from '../../display/Spinner';
import { SelectUnified } from '../../selection/SelectUnified';
import type { ConditionEditorProps } from '../conditions/ConditionDescriptor';
import { useConditionData } from '../conditions/conditionData';
import type { SelectLeaf } from '../conditions/leafTypes';
import {
  type ConditionOption,
  findOptionLabel,
  withDeletedOption,
} from '../conditions/optionLabels';
import { Place } from './controls';
import { DataFailure } from './DataFailure';
import { isWrong, withFields } from './LeafContext';
import '../texts';

/** Condition types that allow an empty selection. All others start with their first option. */
const OPTIONAL = new Set(['EmployeeContractType', 'EmplEmployeeType', 'EmplPayType']);

const OPTIONS = { lists: ['items'] };

/** Selects one of the service's options. The condition stores only the selected option. */
export function SelectCondition(props: ConditionEditorProps & SelectLeaf) {
  const { type = '', type_name, item, items, onChange } = props;
  const { data, hasFailed, retry } = useConditionData(items ? undefined : type, OPTIONS);
  const options = items ?? (data?.items as readonly ConditionOption[] | undefined);
  const allowEmpty = OPTIONAL.has(type);

  // A stored item such as { value: 0 } is an object and counts as present, so it isn't replaced by
  // the first option.
  const first = item || allowEmpty ? undefined : options?.[0];
  useEffect(() => {
    if (!first) return;
    // Checks the condition as it is when the change is applied. Its type or item may have changed
    // since the render that started this effect, and a choice already made must not be
    // overwritten.
    const choose = (leaf: Parameters<typeof withFields>[0]) =>
      leaf.type === type && !leaf.item ? withFields(leaf, { item: first }) : leaf;
    onChange(choose, { isAutomatic: true });
  }, [first, type, onChange]);

  // Comes before the check for options, which are missing after a failure too; the spinner would
  // otherwise hide the button for trying again.
  if (hasFailed) return <DataFailure onRetry={retry} />;
  if (!options) return <Spinner size={1} ariaLabel={localize('core.loading')} />;
  const choose = (text: string) => {
    const value = Number(text);
    const display_name = findOptionLabel(options, value);
    // If the selected option is no longer offered, its stored name is kept.
    const kept = value === item?.value ? item : { value };
    // With options 1 and 2, choosing 2 stores its number and name. The empty choice arrives as 0
    // and, unless an option has that number, is stored as { value: 0 }.
    const chosen = display_name === undefined ? kept : { value, display_name };
    onChange((leaf) => withFields(leaf, { item: chosen }));
  };
  return (
    <Place>
      <SelectUnified
        name="item"
        ariaLabel={type_name}
        allowEmpty={allowEmpty}
        emptyValue={0}
        value={item?.value ?? (allowEmpty ? 0 : undefined)}
        options={withDeletedOption(options, item)}
        labelFieldName="display_name"
        valueFieldName="value"
        error={isWrong(props)}
        onChange={choose}
      />
    </Place>
  );
}
