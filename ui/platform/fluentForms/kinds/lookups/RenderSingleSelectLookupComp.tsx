/*
 * Lets the user pick one of the options that the field's settings already contain, without a
 * request of its own. The options are first brought into one form, in which name and value stand
 * under the configured field names. Suggestions, the popup's table, the selected option and the
 * read-only text are all derived from that form. A search function in the settings can take over
 * the table.
 */
import { type ReactNode, useMemo } from 'react';
import type { ComboValue } from '../../../components/comboBoxes/comboBoxUtils';
import type {
  LookupTableSearch,
  LookupTableSettings,
} from '../../../components/lookups/lookupTable';
import {
  SingleSelectLookup,
  type SingleSelectLookupProps,
} from '../../../components/lookups/SingleSelectLookup';
import { sortRows, takePage } from '../../../components/lookups/searchInMemory';
import { useSuggestions } from '../../../components/lookups/useSuggestions';
import { readField } from '../../../components/table/TableColumn';
import { containsIgnoreCase } from '../../../core/text/stringUtils';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import type { RendererProps } from '../../frame/fieldContract';
import { buildOptionsTable } from './buildOptionsTable';

interface Settings
  extends Pick<
    SingleSelectLookupProps,
    'placeholder' | 'customButtonsConfig' | 'listLabelFieldName' | 'listValueFieldName'
  > {
  options?: readonly object[];
  tableSettings?: LookupTableSettings;
  popupTitle?: ReactNode;
  /** Replaces the client's own search, which filters all options. */
  onTableSearch?: LookupTableSearch;
  /** The read-only text for a value that matches no option. */
  defaultReadOnlyValue?: string;
}

/**
 * The defaults are applied here alone. Whatever reads an option must take the names from here, or
 * it would look in other fields than those that `readOptions` fills.
 */
const readNames = ({ listLabelFieldName = 'name', listValueFieldName = 'id' }: Settings) => ({
  listLabelFieldName,
  listValueFieldName,
});

/** Reads the options, whose names and values may also be in the fields `label` and `value`. */
function readOptions(settings: Settings) {
  const { listLabelFieldName: label, listValueFieldName: value } = readNames(settings);
  // With the default names, `{ value: 3, label: 'Blue' }` also gets `name: 'Blue'` and `id: 3`.
  // Only null or undefined leads to the fallback, so an id of 0 stays. The original fields remain,
  // as a table from the settings may show them.
  return (settings.options ?? []).map((option) => ({
    ...option,
    [label]: readField(option, label) ?? readField(option, 'label'),
    [value]: readField(option, value) ?? readField(option, 'value'),
  }));
}

function Lookup({ input, settings }: RendererProps<ComboValue, Settings>) {
  const { tableSettings, popupTitle, placeholder, customButtonsConfig } = settings;
  const names = readNames(settings);
  // Rebuilt only when the settings are a new object, so an options array that is changed in place
  // would go unnoticed.
  const options = useMemo(() => readOptions(settings), [settings]);
  const search = (text = '') =>
    options.filter((option) => {
      // An option without a name becomes an empty text and is left out, even if nothing has been
      // typed.
      const label = String(readField(option, names.listLabelFieldName) ?? '');
      return label && containsIgnoreCase(label, text.trim());
    });
  // Suggestions aren't paged, so the total is simply the number of matches.
  const suggestions = useSuggestions((text) => {
    const found = search(text);
    return { options: found, total: found.length };
  }, options);
  // Replaces the search of the popup's table only; suggestions still come from `search`. Without
  // it, the matches are sorted before the page is cut out. The other way round, each page would be
  // sorted by itself.
  const { onTableSearch } = settings;
  return (
    <SingleSelectLookup
      {...input}
      {...names}
      popupTitle={popupTitle}
      placeholder={placeholder}
      customButtonsConfig={customButtonsConfig}
      isDisplayLabel={input.displayLabel}
      tableSettings={
        tableSettings ?? buildOptionsTable(names.listLabelFieldName, names.listValueFieldName)
      }
      // The selected option keeps its name, whatever the user has searched for last.
      chosenOption={findOption(input.value, options, settings)}
      listOptions={suggestions.listOptions}
      totalOptions={suggestions.totalOptions}
      onListSearch={suggestions.onListSearch}
      onTableSearch={
        onTableSearch ??
        ((request) => takePage(sortRows(search(request.q), request.sorting), request))
      }
      onChange={(value) => input.onChange(value as ComboValue)}
    />
  );
}

/** Finds the selected option. Ids are compared as texts, since some of them are numbers. */
const findOption = (value: ComboValue, options: readonly object[], settings: Settings) =>
  options.find(
    (option) => String(readField(option, readNames(settings).listValueFieldName)) === String(value),
  );

/** Selects one of the options in the field's settings. */
export const RenderSingleSelectLookupComp = buildFieldComponent<ComboValue, Settings>({
  name: 'RenderSingleSelectLookupComp',
  // Runs outside the component and can't use its memoized options, so it reads them from the
  // settings again. The names are the same, so the text matches the one in the lookup.
  formatReadOnlyValue(value, { _display }) {
    const settings: Settings = _display?.uiTypeProps ?? {};
    const option = findOption(value, readOptions(settings), settings);
    const label = option && readField(option, readNames(settings).listLabelFieldName);
    // The default also applies to an option whose name is missing, but not to one whose name is an
    // empty text.
    return label ?? settings.defaultReadOnlyValue;
  },
  Component: Lookup,
});
