/*
 * Lets the user select several cost centers from a list that comes with the field's settings. The
 * suggestions and the popup table both filter that list with `find`. The value holds only keys, so
 * `toOptions` pairs keys with labels, and `listKeys` decides which keys count as selected. The
 * read-only view uses the same two helpers, so it shows the same selection as the lookup.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { createColumns } from '../../../components/lookups/entities/columns';
import { MultiSelectLookup } from '../../../components/lookups/MultiSelectLookup';
import { takePage } from '../../../components/lookups/searchInMemory';
import { useSuggestions } from '../../../components/lookups/useSuggestions';
import { readField } from '../../../components/table/TableColumn';
import { containsIgnoreCase } from '../../../core/text/stringUtils';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import type { RendererProps } from '../../frame/fieldContract';
import { formatOptions } from '../../frame/readOnlyFormatters';
import './texts';

interface CostCenterRow {
  id?: string | number;
  name?: string;
  path?: string;
  level?: number;
}

interface Settings {
  /** All cost centers that the user can select. */
  allCostCenters?: readonly CostCenterRow[];
  /** The cost centers that are selected until the user changes the selection. */
  selectedCostCenters?: readonly CostCenterRow[];
  /**
   * The property of a row that serves as its label, `name` if not set. The setting below does the
   * same for the key, with `id` as default.
   */
  tableRowLabelFieldName?: string;
  tableRowValueFieldName?: string;
}

/**
 * Null means that no selection is stored, so the initial cost centers apply. An empty array is a
 * stored selection of none.
 */
type Keys = unknown[] | null;

/**
 * Created once, outside the component, so that each render passes the same object.
 */
const TABLE = {
  columns: createColumns({
    name: 'core.name',
    path: 'survey.editorStrings.pe.path',
    level: 'core.level',
  }),
  rowKey: 'id',
  highlightColumns: ['name'],
};
/**
 * As a default it must be one shared array: a new one on each render would defeat the `useMemo` in
 * `Lookup`.
 */
const NONE: readonly CostCenterRow[] = [];

/**
 * With the default settings, a row with id 7 and name "Sales" becomes `{ value: 7, label: 'Sales'
 * }`.
 */
const toOptions = (rows: readonly CostCenterRow[] = NONE, settings: Settings) =>
  rows.map((row) => ({
    value: readField(row, settings.tableRowValueFieldName ?? 'id'),
    label: readField(row, settings.tableRowLabelFieldName ?? 'name'),
  }));

/**
 * If the value is null and the initial cost centers have the ids 3 and 5, the result is `[3, 5]`.
 * An empty array isn't replaced.
 */
const listKeys = (value: Keys | undefined, settings: Settings) =>
  value ?? toOptions(settings.selectedCostCenters, settings).map((option) => option.value);

function Lookup({ input, settings, updateField }: RendererProps<Keys, Settings>) {
  const { allCostCenters = NONE, selectedCostCenters = NONE } = settings;
  const { tableRowLabelFieldName = 'name', tableRowValueFieldName = 'id' } = settings;
  // Compares with `name`, even if the settings choose another property as the label. A row without
  // a name counts as empty text.
  const find = (text: string) =>
    allCostCenters.filter(({ name = '' }) => containsIgnoreCase(name, text.trim()));
  const suggestions = useSuggestions((text) => {
    const options = toOptions(find(text), settings);
    // All matches are returned at once, so the total is simply their number.
    return { options, total: options.length };
  }, allCostCenters);
  // The options that give the selected keys their labels. The initial cost centers are included
  // because nothing here ensures that `allCostCenters` contains them. The dependencies are the
  // single settings and not the `settings` object, so a new object with the same contents doesn't
  // cause new work.
  const known = useMemo(
    () =>
      toOptions([...allCostCenters, ...selectedCostCenters], {
        tableRowLabelFieldName,
        tableRowValueFieldName,
      }),
    [allCostCenters, selectedCostCenters, tableRowLabelFieldName, tableRowValueFieldName],
  );
  // The props after the spreads win, so the fixed name and label replace those of the form's
  // input, and `onChange` goes through `updateField`, which can change settings and value
  // together.
  return (
    <MultiSelectLookup
      {...input}
      {...suggestions}
      tableRowLabelFieldName={tableRowLabelFieldName}
      tableRowValueFieldName={tableRowValueFieldName}
      name="Cost_Centers"
      label={localize('time.costCenters')}
      popupTitle={localize('core.browseAndSelectCostCenters')}
      value={listKeys(input.value ?? undefined, settings)}
      chosenOptions={known}
      tableSettings={TABLE}
      onTableSearch={(request) => takePage(find(request.q), request)}
      onChange={({ value }) =>
        updateField((field) => {
          // After the user has cleared the selection, the initial cost centers must not come back.
          if (!value) field.updateUiTypeProps({ selectedCostCenters: [] });
          return field.setValue(value);
        })
      }
    />
  );
}

/** Selects any number of cost centers from those in the field's settings. */
export const RenderMultiSelectCostCenterLookupComp = buildFieldComponent<Keys, Settings>({
  name: 'RenderMultiSelectCostCenterLookupComp',
  // Settings aren't passed to this formatter, so it reads them from the field model and uses empty
  // lists if there are none.
  formatReadOnlyValue(value, { _display }) {
    const settings: Settings = _display?.uiTypeProps ?? {};
    const { allCostCenters = NONE, selectedCostCenters = NONE } = settings;
    const options = toOptions([...allCostCenters, ...selectedCostCenters], settings);
    return formatOptions(listKeys(value, settings), options);
  },
  Component: Lookup,
});
