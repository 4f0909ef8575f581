import { localize } from '@tovu/i18n';
import { getLookupListLoader } from '../../../../services/lookups/getLookupListLoader';
import type { Editors } from '../../editors/editorChunks';
import { createEntitiesEditor } from '../../entities/createEntitiesEditor';
import { CountersSelector } from './CountersSelector';
import { ExceptionsSelector } from './ExceptionsSelector';
import { getEmptyTimeOffsText } from './timeRows';
import './texts';

const TimeOffSelector = createEntitiesEditor('TimeOffSelector', {
  parameter: 'timeoffs',
  getTexts: (options) => ({
    allEntities: getEmptyTimeOffsText(options),
    nEntitiesSelected: (count) => localize('reports.nTimeOffsSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchTimeOff'),
    searchEntity: localize('reports.searchTimeOff'),
  }),
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['name'],
    columns: [{ name: 'name', label: localize('reports.name'), isSortable: true }],
  }),
  loadRows: () => getLookupListLoader<object[]>('time-offs')(),
});

export const timeEditors: Editors = { CountersSelector, ExceptionsSelector, TimeOffSelector };
