import { localize } from '@tovu/i18n';
import type { Editors } from '../../editors/editorChunks';
import { createEntitiesEditor } from '../../entities/createEntitiesEditor';
import { readRecords } from '../../parameterValues';
import './texts';

const GenderSelector = createEntitiesEditor('GenderSelector', {
  parameter: 'genders',
  getTexts: () => ({
    allEntities: localize('reports.allGenders'),
    nEntitiesSelected: (count) => localize('reports.nGendersSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchGender'),
    searchEntity: localize('reports.searchGender'),
  }),
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['display_name'],
    columns: [{ name: 'display_name', label: localize('core.gender'), isSortable: true }],
  }),
  loadRows: async ({ genders }) => readRecords(genders),
});

export const peopleEditors: Editors = { GenderSelector };
