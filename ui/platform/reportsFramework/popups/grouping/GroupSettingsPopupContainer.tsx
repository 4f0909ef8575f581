/*
 * Holds the group levels while the user edits them and hands the chosen columns to
 * `onReplaceGroups` on applying. Each edit replaces the list of levels, which
 * `GroupSettingsPopupContent` then draws. The list never gets empty through deleting or
 * ungrouping: an empty level takes the place of the last one.
 */
import { useState } from 'react';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import type { ReportGroup } from '../../../services/reports/reportViewRecords';
import type { ReportApiHandlers } from '../../api/ReportApiHandlers';
import type { ReportColumn } from '../../model/reportRecords';
import { GroupSettingsPopupContent } from './GroupSettingsPopupContent';
import {
  chooseLevelColumn,
  createLevel,
  createLevels,
  getLevelValue,
  listGroupOptions,
  listLevelColumns,
} from './groupLevels';

export interface GroupSettingsPopupProps extends EditedPopupProps {
  /** The columns by which the report can be grouped. */
  columns: readonly ReportColumn[];
  groups?: readonly ReportGroup[] | null;
  onReplaceGroups: ReportApiHandlers['onReplaceGroups'];
}

/** Groups a report by several columns. */
export function GroupSettingsPopupContainer({
  columns: given,
  groups,
  onReplaceGroups,
  ...props
}: GroupSettingsPopupProps) {
  // Later changes of the report don't affect the open popup.
  const [columns] = useState(given);
  // Kept as the baseline for telling whether anything has changed, so it must not follow later
  // edits.
  const [opened] = useState(() => createLevels(groups, columns));
  const [levels, setLevels] = useState(opened);
  // Levels without a column are skipped, so adding an empty level doesn't count as a change:
  // values "A" and "" give the same text as "A" alone. The order of levels does count.
  const describe = (all: typeof levels) => all.map(getLevelValue).filter(Boolean).join('\n\n');
  // Compares texts and not the levels themselves, so choosing another column and then the first
  // one again leaves the popup unchanged.
  const popup = useEditedPopup(props, describe(levels) !== describe(opened));
  return (
    <GroupSettingsPopupContent
      levels={levels}
      popup={popup}
      columnOptions={listGroupOptions(columns, levels)}
      onApply={() => popup.apply(() => onReplaceGroups(listLevelColumns(levels, columns)))}
      onGroupSelected={(value, index) =>
        setLevels((old) => chooseLevelColumn(old, index, value, columns))
      }
      onGroupAdded={() => setLevels((old) => [...old, createLevel()])}
      onGroupDeleted={(index) =>
        setLevels((old) => (old.length > 1 ? old.toSpliced(index, 1) : [createLevel()]))
      }
      onUngroupAll={() => setLevels([createLevel()])}
    />
  );
}
