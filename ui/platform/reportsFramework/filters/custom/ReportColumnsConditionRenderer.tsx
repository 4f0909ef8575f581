/*
 * Edits one condition of the advanced filter in three fields: column, operator and value. The
 * condition arrives as the component's own props and the offered columns inside
 * `defaultCondition`, while edits go out through `onChange` as functions of the newest condition,
 * so nothing is held in local state. Each field depends on the one before: the operator stays
 * disabled without a column, the value without an operator, and a new choice can reset the fields
 * after it.
 */
import { localize } from '@tovu/i18n';
import { useId, useMemo } from 'react';
import type { ConditionEditorProps } from '../../../components/advancedFilter/conditions/ConditionDescriptor';
import { Place } from '../../../components/advancedFilter/editors/controls';
import { DataFailure } from '../../../components/advancedFilter/editors/DataFailure';
import { LookupSearch } from '../../../components/lookups/lookupSearch/LookupSearch';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { ColumnFilterValue } from '../columns/ColumnFilterValue';
import { getFilterOperatorKind } from '../columns/filterOperatorKinds';
import type { ColumnCondition } from './customFilterTree';
import { type FilterableColumn, readFilterableColumns } from './filterableColumns';
import {
  createEmptyValue,
  isColumnValid,
  isOperatorValid,
  isValueValid,
} from './reportColumnConditionValidator';
import '../texts';

/** The editor of a condition: a column, an operator and a value. */
export function ReportColumnsConditionRenderer(props: ConditionEditorProps) {
  const { showErrors, defaultCondition, onChange } = props;
  const leaf: ColumnCondition = props;
  const { filterValue = createEmptyValue() } = leaf;
  const { columns, hasFailed, onRetry } = readFilterableColumns(defaultCondition);
  const known = columns?.find(({ name }) => name === leaf.name);
  // Whether the user may not use the column. `false` until the columns have loaded.
  const isRestricted = Boolean(leaf.name && columns && !known);
  // Also covers the time before the columns have loaded, so that the row can show its saved
  // choices.
  const column = known ?? describeColumn(leaf);
  const offered = useOffered(columns, known ? undefined : column);
  const valueId = useId();
  const [hasColumn, hasOperator] = [isColumnValid(leaf), isOperatorValid(leaf)];

  const change = (fields: Partial<ColumnCondition>) => onChange((old) => ({ ...old, ...fields }));
  // Builds the condition anew instead of spreading the old one, so the operator and other fields
  // of the previous column disappear. If the name matches no offered column, for example `''`
  // after clearing, the name is left out too and the condition counts as lacking a column.
  const pickColumn = (name: string) => {
    const picked = offered.find((option) => option.name === name);
    onChange(({ id: ownId, type, hasError, type_name }) => ({
      id: ownId,
      type,
      hasError,
      ...(type_name && { type_name }),
      ...(picked && { name, label: picked.label, filterValue: createEmptyValue() }),
    }));
  };
  // At most one field shows an error, the first that is wrong, in the validator's order. If a load
  // fails before any columns arrive, the condition isn't restricted, so its fields stay usable
  // beside the retry button.
  return (
    <>
      <Place>
        <LookupSearch
          data={offered}
          rowKey="name"
          primaryFieldValueKey="name"
          primaryFieldLabelKey="label"
          ariaLabel={localize('core.selectParameter')}
          title={localize('core.selectParameter')}
          placeholder={localize('core.selectParameter')}
          noSearchResultsMessage={localize('core.searchNoResults')}
          columns={[{ name: 'label', label: localize('core.name'), isSortable: true }]}
          highlightColumns={['label']}
          value={leaf.name ?? ''}
          isDisabled={isRestricted}
          error={showErrors && !hasColumn}
          onChange={(name) => pickColumn(String(name ?? ''))}
        />
      </Place>
      <Place kind="m-operator">
        <SelectUnified
          ariaLabel={localize('core.comparison')}
          options={column?.availableOperators}
          labelFieldName="label"
          valueFieldName="name"
          allowEmpty
          value={leaf.operator}
          disabled={isRestricted || !hasColumn}
          error={showErrors && hasColumn && !hasOperator}
          onChange={(operator) => change(changeOperator(leaf, operator))}
        />
      </Place>
      <Place kind="m-value">
        <span id={valueId} hidden>
          {localize('core.value')}
        </span>
        <ColumnFilterValue
          columnName={leaf.name ?? ''}
          columnDataType="STRING"
          serverDataType={column?.serverDataType}
          filterValue={filterValue}
          filterOperator={leaf.operator}
          allowEmpty={false}
          isApplyOnChangeImmediately
          disabled={isRestricted || !hasOperator}
          error={showErrors && hasColumn && hasOperator && !isValueValid({ filterValue })}
          ariaLabelledBy={valueId}
          onChange={(value) => change({ filterValue: value })}
        />
      </Place>
      {hasFailed && onRetry && <DataFailure onRetry={onRetry} />}
    </>
  );
}

/** Describes a column that the report doesn't offer, with the name and label from the condition. */
function describeColumn({ name, label, operator }: ColumnCondition): FilterableColumn | undefined {
  if (!name) return undefined;
  // The saved operator becomes the only option, since the list must contain it to show it as
  // selected.
  const availableOperators = operator
    ? [{ name: operator, label: operator, description: '' }]
    : undefined;
  return { name, label, dataType: 'STRING', serverDataType: undefined, availableOperators };
}

/**
 * One shared array as the default: a new `[]` in each render would make the `useMemo` below
 * recompute each time.
 */
const NONE: readonly FilterableColumn[] = [];

/** Adds the condition's own column to the columns that the user can select, to show its label. */
function useOffered(columns = NONE, own?: FilterableColumn) {
  // `describeColumn` creates a new object in each render, so the memo compares the two strings
  // instead.
  const [name, label] = [own?.name, own?.label];
  return useMemo(
    () => (name ? [...columns, { name, label } as FilterableColumn] : columns),
    [columns, name, label],
  );
}

/** Preserves the condition's value if the new operator takes the same kind of value. */
function changeOperator({ operator: before }: ColumnCondition, operator: string) {
  const kind = getFilterOperatorKind(operator);
  // From `like` to `=` the typed text stays; from `like` to `between` it is dropped.
  if (before && operator && kind === getFilterOperatorKind(before)) return { operator };
  const filterValue = createEmptyValue();
  // An empty value carries the error that a value is required. Operators such as `is null` take
  // none, so with that error the condition could not become valid.
  if (operator && kind === 'NO_VALUE') filterValue.rawValuesErrors = [];
  return { operator, filterValue };
}
