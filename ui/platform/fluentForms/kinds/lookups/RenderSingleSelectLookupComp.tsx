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
  /** Searches in place of the client, which has all options. */
  onTableSearch?: LookupTableSearch;
  /** What a value reads as that no option has. */
  defaultReadOnlyValue?: string;
}

const readNames = ({ listLabelFieldName = 'name', listValueFieldName = 'id' }: Settings) => ({
  listLabelFieldName,
  listValueFieldName,
});

/** Options may have their names and values in `label` and `value`, too, as those of other fields do. */
function readOptions(settings: Settings) {
  const { listLabelFieldName: label, listValueFieldName: value } = readNames(settings);
  return (settings.options ?? []).map((option) => ({
    ...option,
    [label]: readField(option, label) ?? readField(option, 'label'),
    [value]: readField(option, value) ?? readField(option, 'value'),
  }));
}

function Lookup({ input, settings }: RendererProps<ComboValue, Settings>) {
  const { tableSettings, popupTitle, placeholder, customButtonsConfig } = settings;
  const names = readNames(settings);
  const options = useMemo(() => readOptions(settings), [settings]);
  const search = (text = '') =>
    options.filter((option) => {
      const label = String(readField(option, names.listLabelFieldName) ?? '');
      return label && containsIgnoreCase(label, text.trim());
    });
  const suggestions = useSuggestions((text) => {
    const found = search(text);
    return { options: found, total: found.length };
  }, options);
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
      // What is chosen has its name from here, whatever was searched for last.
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

/** Ids come as numbers or as texts. */
const findOption = (value: ComboValue, options: readonly object[], settings: Settings) =>
  options.find(
    (option) => String(readField(option, readNames(settings).listValueFieldName)) === String(value),
  );

/** One of the options that the field brings along. */
export const RenderSingleSelectLookupComp = buildFieldComponent<ComboValue, Settings>({
  name: 'RenderSingleSelectLookupComp',
  formatReadOnlyValue(value, { _display }) {
    const settings: Settings = _display?.uiTypeProps ?? {};
    const option = findOption(value, readOptions(settings), settings);
    const label = option && readField(option, readNames(settings).listLabelFieldName);
    return label ?? settings.defaultReadOnlyValue;
  },
  Component: Lookup,
});
