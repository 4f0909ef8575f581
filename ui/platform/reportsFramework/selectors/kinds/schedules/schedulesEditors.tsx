import { SelectUnified } from '../../../../components/selection/SelectUnified';
import type { Editors } from '../../editors/editorChunks';
import { readRecords, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { MultipleSchedulesByDateRangeSelector } from './MultipleSchedulesByDateRangeSelector';
import { listScoreDates } from './scheduleWords';

/** Without a choice the first schedule counts. */
const SchedulesByDateRangeSelector = ({ label, options, parameters, onChange }: SelectorProps) => {
  const items = readRecords<{ id?: unknown }>(options.items);
  return (
    <SelectUnified
      name="schedule"
      ariaLabel={label}
      options={items}
      valueFieldName="id"
      value={readText(parameters.schedule_id) || readText(items[0]?.id)}
      onChange={(schedule_id) => onChange({ schedule_id })}
    />
  );
};

const ModelScoreDateSelector = ({ label, parameters, onChange }: SelectorProps) => (
  <SelectUnified
    ariaLabel={label}
    options={listScoreDates()}
    value={readText(parameters.selectedValue)}
    onChange={(selectedValue) => onChange({ selectedValue })}
  />
);

export const schedulesEditors: Editors = {
  ModelScoreDateSelector,
  MultipleSchedulesByDateRangeSelector,
  SchedulesByDateRangeSelector,
};
