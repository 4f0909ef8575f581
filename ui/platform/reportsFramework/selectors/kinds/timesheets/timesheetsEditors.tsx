import { localize } from '@tovu/i18n';
import { NumInput } from '../../../../components/formControls/numbers/NumInput';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { createFlagEditor } from '../../editors/createFlagEditor';
import { createOptionsEditor } from '../../editors/createOptionsEditor';
import type { Editors } from '../../editors/editorChunks';
import { readFlag, readNumber, writeFlag } from '../../parameterValues';
import type { EditedParameters, SelectorProps } from '../../SelectorProps';
import { HOURS_OPERATORS, readOperator } from './timesheetsRows';
import './texts';

/** Selects the employees in an overview, by the content of their timesheets and by their hours. */
function DetailedHoursOverviewSelector({ parameters, onChange }: SelectorProps) {
  const operator = readOperator(parameters);
  const change = (changes: EditedParameters) =>
    onChange({ ...parameters, NumberOfHoursOperator: operator, ...changes });
  const changeHours = (hours: number | null) =>
    change({ NumberOfHours: hours, CheckIfTotalEntered: writeFlag((hours ?? 0) > 0) });
  return (
    <div className="c-selector-editor__fields">
      <div className="c-selector-editor__boxes">
        <CheckBox
          label={localize('reports.employeeHasData')}
          checked={readFlag(parameters.ShowIfHasData)}
          onChange={(isOn) => change({ ShowIfHasData: writeFlag(isOn) })}
        />
        <CheckBox
          label={localize('reports.hasMissingPunches')}
          checked={readFlag(parameters.ShowMissingPunch)}
          onChange={(isOn) => change({ ShowMissingPunch: writeFlag(isOn) })}
        />
      </div>
      <div className="c-selector-editor__pair">
        <SelectUnified
          label={localize('time.partialBulkTotalHours')}
          options={HOURS_OPERATORS.map((value) => ({ value, label: value }))}
          value={operator}
          onChange={(NumberOfHoursOperator) => change({ NumberOfHoursOperator })}
        />
        <NumInput
          name="hours"
          ariaLabel={localize('reports.hours')}
          value={readNumber(parameters.NumberOfHours) ?? null}
          onChange={changeHours}
        />
      </div>
    </div>
  );
}

const MyTimesheetsOnlySelector = createFlagEditor('MyTimesheetsOnlySelector', {
  parameter: 'LimitTS',
  getLabel: () => localize('time.myTimesheetsOnly'),
});

const snapshots = { list: 'items', valueField: 'id', labelField: 'label' };

export const timesheetsEditors: Editors = {
  DetailedHoursOverviewSelector,
  MyTimesheetsOnlySelector,
  SnapshotSelector: createOptionsEditor('SnapshotSelector', {
    ...snapshots,
    parameter: 'Snapshot',
  }),
  HistoricalSnapshotSelector: createOptionsEditor('HistoricalSnapshotSelector', {
    ...snapshots,
    parameter: 'HistoricalSnapshot',
  }),
};
