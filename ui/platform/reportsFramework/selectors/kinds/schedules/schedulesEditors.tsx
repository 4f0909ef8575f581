import { useState } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { openPart } from '../../../../components/popups/openPart';
import { ViewPopupService } from '../../../../components/popups/ViewPopupService';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import type { Editors } from '../../editors/editorChunks';
import { readIds, readRecords, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { buildSchedulesSummary, type Schedule } from './scheduleWords';
import './schedules.css';

/** Selects any number of schedules in a popup. If none is selected, all of them count. */
function MultipleSchedulesByDateRangeSelector({ options, parameters, onChange }: SelectorProps) {
  const items = readRecords<Schedule>(options.items);
  const [isOpening, setIsOpening] = useState(false);
  // Always calls the latest `onChange`, since the popup stays open while the link renders again.
  const report = useEvent((ids: readonly string[]) => onChange({ schedule_ids: ids.join(',') }));

  const browse = async () => {
    setIsOpening(true);
    await openPart(import('./SchedulesPopup'), ({ SchedulesPopup }) => {
      ViewPopupService.showPopup({
        baseId: 'schedulesPopUp',
        componentElement: (
          <SchedulesPopup
            schedules={items}
            chosen={readIds(parameters.schedule_ids)}
            onChoose={report}
          />
        ),
      });
    });
    setIsOpening(false);
  };
  return (
    <StyledButton
      noPresetStyles
      buttonClasses="c-schedule-popup__view-link"
      label={buildSchedulesSummary(items, parameters.schedule_ids)}
      // Not disabled, as the button has to keep the focus, which returns to it after the popup.
      aria-busy={isOpening}
      onClick={browse}
    />
  );
}

/** Selects one schedule. If none is selected, the first one counts. */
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

export const schedulesEditors: Editors = {
  MultipleSchedulesByDateRangeSelector,
  SchedulesByDateRangeSelector,
};
