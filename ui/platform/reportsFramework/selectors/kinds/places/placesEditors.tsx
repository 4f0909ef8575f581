/*
 * Provides the editors for places, states and positions, under the names that `placesRows` refers
 * to. The one for states is built by `createEntitiesEditor` from a parameter, texts, a table and a
 * loader; the one for positions wraps a combo box.
 */
import { localize } from '@tovu/i18n';
import { SimpleComboBox } from '../../../../components/comboBoxes/SimpleComboBox';
import type { Editors } from '../../editors/editorChunks';
import { createEntitiesEditor } from '../../entities/createEntitiesEditor';
import { readRecords, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { GeographicalSelector } from './GeographicalSelector';
import './texts';

const StateSelector = createEntitiesEditor('StateSelector', {
  parameter: 'states',
  // The texts are looked up inside functions, so they are read when needed and not when the module
  // loads.
  getTexts: () => ({
    allEntities: localize('reports.allStates'),
    nEntitiesSelected: (count) => localize('reports.nStatesSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchState'),
    searchEntity: localize('reports.searchState'),
  }),
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['display_name'],
    columns: [{ name: 'display_name', label: localize('core.state'), isSortable: true }],
  }),
  // The rows are already in `states`, so no request is made; the function is async only to return
  // a promise.
  loadRows: async ({ states }) => readRecords(states),
});

const PositionsListSelector = ({ label, options, parameters, onChange }: SelectorProps) => (
  <SimpleComboBox
    ariaLabel={label}
    isHighlight
    placeholder={localize('company.searchByPosition')}
    options={readRecords(options.items)}
    valueFieldName="id"
    labelFieldName="label"
    value={readText(parameters.Position)}
    // While the user types, the selected position stays. Otherwise, all positions would be selected.
    defaultValue={readText(parameters.Position)}
    onChange={(Position) => onChange({ Position: readText(Position) })}
  />
);

/**
 * These keys must match the `editor` names in `placesRows`.
 */
export const placesEditors: Editors = {
  GeographicalSelector,
  StateSelector,
  PositionsListSelector,
};
