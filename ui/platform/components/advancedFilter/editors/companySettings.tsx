/*
 * Edits conditions on company settings whose values are found by searching. useConditionLookup
 * supplies the search and describe, which turns an id into a row with its name. Both editors store
 * the ids and the described rows together, in items or item and in listOptions, so that a saved
 * condition can show names before any search.
 */
import { useMemo } from 'react';
import { containsIgnoreCase } from '../../../core/text/stringUtils';
import { MultiSelectLookup } from '../../lookups/MultiSelectLookup';
import { SingleSelectLookup } from '../../lookups/SingleSelectLookup';
import type { ConditionEditorProps } from '../conditions/ConditionDescriptor';
import type { LookupLeaf } from '../conditions/leafTypes';
import { Place } from './controls';
import { isWrong, withFields } from './LeafContext';
import { useConditionLookup } from './useConditionLookup';

type Props = ConditionEditorProps & LookupLeaf;

/**
 * Turns a row into the value and label that MultiSelectLookup is given for its suggestions and
 * chosen options.
 */
const toOption = ({ id, display_name }: { id?: unknown; display_name?: string }) => ({
  value: id,
  label: display_name,
});

/** Selects several values of a company setting. */
export function MultiSelectCondition(props: Props) {
  const { type = '', type_name, items, listOptions: chosen } = props;
  const { listOptions, describe, ...lookup } = useConditionLookup(type, chosen);
  const suggestions = useMemo(() => listOptions.map(toOption), [listOptions]);
  return (
    <Place>
      <MultiSelectLookup
        {...lookup}
        name="items"
        ariaLabel={type_name}
        isError={isWrong(props)}
        value={items ?? []}
        listOptions={suggestions}
        chosenOptions={items?.map((id) => toOption(describe(id)))}
        tableRowLabelFieldName="display_name"
        tableRowValueFieldName="id"
        onChange={({ value }) => {
          // The rows are rebuilt from the ids at each change, so a removed id loses its row as
          // well. If the lookup reports no value, listOptions becomes empty.
          const fields = { items: value, listOptions: value?.map(describe) ?? [] };
          props.onChange((leaf) => withFields(leaf, fields));
        }}
      />
    </Place>
  );
}

/** Selects one value of a company setting. Only values whose name contains the typed text are found. */
export function SingleSelectCondition(props: Props) {
  const { type = '', type_name, item, listOptions: chosen } = props;
  // totalOptions is taken out here so that it isn't passed on to SingleSelectLookup with the rest.
  const { describe, totalOptions, ...lookup } = useConditionLookup(
    type,
    chosen,
    ({ display_name }, text) => containsIgnoreCase(display_name, text),
  );
  // Compares with the three empty values one by one because an id of 0 is a valid choice.
  const isChosen = item !== undefined && item !== null && item !== '';
  return (
    <Place>
      <SingleSelectLookup
        {...lookup}
        name="item"
        ariaLabel={type_name}
        isError={isWrong(props)}
        value={isChosen ? (item as string | number) : ''}
        chosenOption={isChosen ? describe(item) : undefined}
        listValueFieldName="id"
        listLabelFieldName="display_name"
        onChange={(id) => {
          // Clearing sets item to undefined, which makes withFields remove the field, and empties
          // listOptions so that no name of the former choice remains.
          const isCleared = id === undefined || id === null || id === '';
          const fields = isCleared
            ? { item: undefined, listOptions: [] }
            : { item: id, listOptions: [describe(id)] };
          props.onChange((leaf) => withFields(leaf, fields));
        }}
      />
    </Place>
  );
}
