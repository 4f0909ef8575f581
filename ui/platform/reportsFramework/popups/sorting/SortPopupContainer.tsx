/*
 * Holds the sort levels while the popup is open and hands those with a column to `onSortChange` on
 * saving. Edits from `SortPopupView` go through `useRowChanges`, which works on `levels` and
 * supplies the key of each row.
 */
import { useState } from 'react';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { useRowChanges } from '../../../core/react/hooks/useRowChanges';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ReportApiHandlers } from '../../api/ReportApiHandlers';
import type { ReportColumn, ReportSortItem } from '../../model/reportRecords';
import { SortPopupView } from './SortPopupView';
import { createSortOptions, hasColumn, type SortLevel } from './sortLevels';

export interface SortPopupProps extends EditedPopupProps {
  columns: readonly ReportColumn[];
  sorting?: readonly ReportSortItem[] | null;
  onSortChange: ReportApiHandlers['onSortChange'];
}

/** Sorts a report by several columns. */
export function SortPopupContainer({ columns, sorting, onSortChange, ...props }: SortPopupProps) {
  const [options] = useState(() => createSortOptions(columns));
  // Without a sort, the popup opens with one empty level, so that the user has a field to fill at
  // once.
  const [opened] = useState<readonly SortLevel[]>(sorting?.length ? sorting : [{}]);
  const [levels, setLevels] = useState(opened);
  const rows = useRowChanges(levels, setLevels);
  // Empty levels stay on the screen but aren't saved. After "Clear sorting" the levels are `[{}]`,
  // so this is `[]` and saving passes on an empty sort.
  const chosen = levels.filter(hasColumn);
  // Both sides leave out empty levels, so adding a level without choosing its column isn't an
  // edit.
  const popup = useEditedPopup(props, !deepEqual(chosen, opened.filter(hasColumn)));
  return (
    <SortPopupView
      levels={levels}
      options={options}
      popup={popup}
      levelKeys={rows.rowKeys}
      onAddSort={() => rows.splice(levels.length, 0, {})}
      onDelete={(index) => rows.splice(index, 1)}
      onChange={(index, level) => rows.update(index, () => level)}
      onClearSort={() => rows.splice(0, levels.length, {})}
      onSave={() => popup.apply(() => onSortChange(chosen))}
    />
  );
}
