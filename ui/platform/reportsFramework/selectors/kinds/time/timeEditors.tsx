import { localize } from '@tovu/i18n';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { getLookupListLoader } from '../../../../services/lookups/getLookupListLoader';
import type { Editors } from '../../editors/editorChunks';
import { createEntitiesEditor } from '../../entities/createEntitiesEditor';
import { readFlag, readText, writeFlag } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { CountersSelector } from './CountersSelector';
import { chooseExceptions, listBehaviors } from './exceptions';
import { getEmptyTimeOffsText } from './timeRows';
import './texts';

const ExceptionsList = createEntitiesEditor('ExceptionsList', {
  parameter: 'exceptionsToUse',
  getTexts: () => ({
    allEntities: localize('reports.allExceptions'),
    nEntitiesSelected: (count) => localize('reports.nExceptionsSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchException'),
    searchEntity: localize('reports.searchException'),
  }),
  getTable: () => ({
    rowKey: 'number',
    highlightColumns: ['name', 'abbr'],
    columns: [
      { name: 'name', label: localize('reports.name'), isSortable: true },
      { name: 'abbr', label: localize('reports.abbreviation'), isSortable: true },
    ],
  }),
  loadRows: () => getLookupListLoader<object[]>('exceptions')(),
});

/** Selects exceptions of timesheets, and how they filter the records. */
function ExceptionsSelector(props: SelectorProps) {
  const { options, parameters, onChange } = props;
  const behaviors = listBehaviors(readText(parameters.exceptionsToUse) !== '');
  return (
    <div className="c-selector-editor__fields">
      <ExceptionsList
        {...props}
        onChange={({ exceptionsToUse }) => onChange(chooseExceptions(parameters, exceptionsToUse))}
      />
      {readFlag(options.show_filter_dropdown) && (
        <SelectUnified
          label={localize('reports.show')}
          options={behaviors.map(({ value, label }) => ({ value, label: localize(label) }))}
          value={readText(parameters.filterBehavior) || '0'}
          onChange={(filterBehavior) => onChange({ ...parameters, filterBehavior })}
        />
      )}
      <CheckBox
        name="showNegativeOverride"
        label={localize('reports.showNegativeOverride')}
        checked={readFlag(parameters.showOverridesNegative)}
        onChange={(isOn) => onChange({ ...parameters, showOverridesNegative: writeFlag(isOn) })}
      />
    </div>
  );
}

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
