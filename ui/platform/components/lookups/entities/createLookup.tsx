/*
 * Creates React fields for choosing one or several records from the description of a record kind.
 * The owner's `value` becomes rows through `kind.toRow`, `useSearch` adds the suggestions and the
 * table's search, and selected rows go back through `kind.toValue` before `onChange` receives
 * them. `bindLookup` names the form control after the `displayName` that both factories set.
 */
import { type FunctionComponent, useMemo } from 'react';
import type { ComboValue } from '../../comboBoxes/comboBoxUtils';
import { bindTextToForm } from '../../formControls/control/bindTextToForm';
import { readField } from '../../table/TableColumn';
import { checkChosen } from '../checkChosen';
import type { LookupTableSearch } from '../lookupTable';
import { MultiSelectLookup, type MultiSelectLookupProps } from '../MultiSelectLookup';
import { SingleSelectLookup, type SingleSelectLookupProps } from '../SingleSelectLookup';
import { useSuggestions } from '../useSuggestions';
import type { DescribeLookup, LookupKind } from './LookupKind';

/**
 * These props are derived from the kind or declared anew below, so owners can't pass the inner
 * lookup's version of them.
 */
type OfKind =
  | 'value'
  | 'onChange'
  | 'listOptions'
  | 'totalOptions'
  | 'onListSearch'
  | 'onTableSearch'
  | 'tableSettings';

/** The props of a lookup for one record of a certain kind. */
export type EntityLookupProps<Value, Scope> = Partial<Scope> &
  Omit<SingleSelectLookupProps, OfKind | 'useNewFormat'> & {
    value?: Value | null;
    /** Called with null when the selection is cleared. */
    onChange?: (value: Value | null, name?: string) => void;
  };

export type EntitiesLookupProps<Value, Scope> = Partial<Scope> &
  Omit<MultiSelectLookupProps, OfKind | 'chosenOptions'> & {
    value?: readonly Value[] | null;
    onChange?: (values: Value[] | null, name?: string) => void;
  };

/** Creates a lookup, a field for finding one record. Its value is the record as pages store it. */
export function createLookup<Row extends object, Value extends object, Scope extends object>(
  name: string,
  kind: LookupKind<Row, Value, Scope>,
  describe?: DescribeLookup,
) {
  const Lookup: FunctionComponent<EntityLookupProps<Value, Scope>> = (props) => {
    const { value, onChange, ...others } = props as EntityLookupProps<Value, object>;
    // The scope is the whole props object, so the kind can read props that `kind.scope` doesn't
    // name, such as `canSelectEINInfo` of employees.
    const scope = props as Partial<Scope> as Scope;
    // The row for `value`. If `value` has no name, the lookup keeps the name that was selected.
    const row = useMemo(() => (value ? kind.toRow(value) : undefined), [value]);
    // The order of the spreads matters: described texts override the owner's, and what the kind
    // provides overrides both.
    return (
      <SingleSelectLookup
        {...others}
        {...describe?.(others)}
        {...useSearch(kind, scope)}
        useNewFormat
        listValueFieldName={kind.valueField}
        listLabelFieldName={kind.labelField}
        value={(row && readField(row, kind.valueField)) as ComboValue}
        chosenOption={row && readField(row, kind.labelField) ? row : undefined}
        onChange={({ option }, ownName) =>
          onChange?.(option ? kind.toValue(option as Row, scope) : null, ownName)
        }
      />
    );
  };
  Lookup.displayName = name;
  return Lookup;
}

/** Creates a lookup with which the user selects several records. */
export function createMultiLookup<Row extends object, Value extends object, Scope extends object>(
  name: string,
  kind: LookupKind<Row, Value, Scope>,
  describe?: DescribeLookup,
  /** Returns the value that `onChange` receives when the selection is empty. */
  nothing: () => Value[] | null = () => null,
) {
  const { valueField, labelField } = kind;
  // Adds `value` and `label` but keeps the row's own fields, which `kind.toValue` needs later.
  // With `id` and `name` as its fields, { id: 7, name: 'Night' } also gets value 7 and label
  // 'Night'.
  const toOption = (row: Partial<Row>) => ({
    ...row,
    value: readField(row, valueField),
    label: readField(row, labelField),
  });

  const Lookup: FunctionComponent<EntitiesLookupProps<Value, Scope>> = (props) => {
    const { value, onChange, ...others } = props as EntitiesLookupProps<Value, object>;
    const scope = props as Partial<Scope> as Scope;
    const { listOptions, ...search } = useSearch(kind, scope);
    const suggestions = useMemo(() => listOptions.map(toOption), [listOptions]);
    const chosen = useMemo(() => value?.map((record) => toOption(kind.toRow(record))), [value]);
    const keys = useMemo(() => chosen?.map((option) => option.value), [chosen]);
    // A record without a name is left out here but stays in `keys`: [{ account_id: 2 }] gives the
    // keys [2] and no named options, so it still counts as selected.
    const named = useMemo(() => chosen?.filter((option) => option.label), [chosen]);
    // An undefined `value` stays distinct from null, which means that nothing is selected. In
    // `onChange`, `nothing()` stands in when there are no `options` at all.
    return (
      <MultiSelectLookup
        {...others}
        {...describe?.(others)}
        {...search}
        listOptions={suggestions}
        tableRowValueFieldName={valueField}
        tableRowLabelFieldName={labelField}
        value={value === undefined ? undefined : (keys ?? null)}
        chosenOptions={named}
        onChange={({ options }, ownName) =>
          onChange?.(options?.map((row) => kind.toValue(row as Row, scope)) ?? nothing(), ownName)
        }
      />
    );
  };
  Lookup.displayName = name;
  return Lookup;
}

/** Binds a lookup to a form. If it is required, a value has to be selected. */
export const bindLookup = <Props extends { value?: unknown }>(Lookup: FunctionComponent<Props>) =>
  bindTextToForm<NonNullable<Props['value']>, Props>(
    `${Lookup.displayName}Control`,
    Lookup,
    checkChosen,
  );

function useSearch<Row extends object, Value extends object, Scope extends object>(
  kind: LookupKind<Row, Value, Scope>,
  scope: Scope,
) {
  // The names in `kind.scope` are fixed for a kind, so the list of values keeps its length and
  // order between renders.
  const suggestions = useSuggestions(
    (text, count) => kind.findSuggestions(text, count, scope),
    kind.scope.map((name) => scope[name]),
  );
  // The settings are described anew from each loaded page, since the columns can depend on which
  // fields its rows have.
  const onTableSearch: LookupTableSearch = async (request) => {
    const page = await kind.findPage(request, scope);
    return { ...page, tableSettings: kind.describeTable(page.data, scope) };
  };
  // Before a page is loaded, the table is described without rows. For employees, that leaves the
  // name as the only column.
  return { ...suggestions, onTableSearch, tableSettings: kind.describeTable([], scope) };
}
