/*
 * Keeps the pivot explorer's live table next to the copy that was last saved, and moves between
 * the two. `open` has to run first: it creates the table from loaded data and records the saved
 * copy. After that, `save` makes the given table the new saved copy, while `askToReset` puts the
 * saved copy back into the live table once the user agrees. The dirty flag links these steps: the
 * caller raises it, and opening, saving and resetting clear it.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useMemo, useState } from 'react';
import { MODAL_TYPE } from '../../components/modals/modalTypes';
import { showModal } from '../../components/modals/showModal';
import { readRecords } from '../../core/collections/readRecords';
import { useDirtyState } from '../../core/unsavedChanges/useDirtyState';
import { saveExplorerTable } from '../../orvantis/contract/InsightExplorerApi';
import type { SavedTableView } from '../../orvantis/contract/tableRecords';
import { EXPLORE_CONSTANTS } from '../../orvantis/rules/exploreConstants';
import { isEmptySlice } from '../../orvantis/rules/sliceFields';
import { ExplorerTable } from '../../orvantis/table/ExplorerTable';
import { saveWithProgress } from './saveWithProgress';
import type { ExploredView, ExplorerData } from './useExplorerData';
import './texts';

const { GRID, CHART } = EXPLORE_CONSTANTS.EXPLORE_VIEW_TYPES;
export type ExploreViewType = typeof GRID | typeof CHART;

/** The pivot explorer's table, and the table that is stored with the report's view. */
export function useExplorerTable({ reportKey, settingsId }: ExploredView) {
  const [tableApi, setTableApi] = useState<ExplorerTable>();
  const [isReadOnly, setIsReadOnly] = useState(false);
  /** The pivot explorer's table as it was last saved. The user can reset the table to this state. */
  const [savedTable, setSavedTable] = useState<SavedTableView>();
  // Memoized so that the formats keep their identity until another table is saved or opened.
  const savedFormats = useMemo(() => readRecords(savedTable?.formats), [savedTable]);
  const [isContentDirty, setIsContentDirty] = useState(false);
  const [isPivotTableEmpty, setIsPivotTableEmpty] = useState(true);
  const [viewType, setViewType] = useState<ExploreViewType>(GRID);
  // A read-only view doesn't ask before leaving, since its table couldn't be saved anyway.
  useDirtyState(isContentDirty && !isReadOnly, localize('reports.leaveTableQuestion'));
  // Ends the previous table when `open` sets another one, and the last table at unmounting.
  useEffect(() => () => tableApi?.end(), [tableApi]);

  const open = ({ reportData, pivotView }: ExplorerData) => {
    const { pivotTable } = pivotView;
    // The new table gets its fields, formats and height before it enters the state, so no render
    // sees it without them.
    const table = new ExplorerTable();
    table.setDataModelProp('metaFields', reportData.metaFields);
    table.setDataModelProp('formats', pivotView.formats);
    table.setDataModelProp('contentHeight', pivotTable?.contentHeight);
    setTableApi(table);
    setIsReadOnly(pivotView.isReadOnly);
    setSavedTable(pivotTable);
    setIsPivotTableEmpty(isEmptySlice(pivotTable?.slice));
    setIsContentDirty(false);
  };

  const save = async (table: SavedTableView) => {
    // A failed save resolves with false here, as `saveWithProgress` has already shown the reason.
    // In the chart view, the message of success adds that the chart itself still has to be saved.
    const isSaved = await saveWithProgress(saveExplorerTable(reportKey, settingsId, table), {
      progress: localize('reports.pivotTableSaving'),
      done:
        viewType === CHART
          ? localize('reports.onlyTableIsSaved', [localize('reports.keepChart')])
          : localize('reports.pivotIsSaved'),
    });
    // After a failure the table stays dirty, and a reset still leads to the previous saved copy.
    if (!isSaved) return;
    setSavedTable(table);
    setIsContentDirty(false);
  };

  const reset = () => {
    if (!tableApi) return;
    const { tableApiAdapterService: records } = tableApi;
    tableApi.setDataModelProp('contentHeight', savedTable?.contentHeight);
    tableApi.setReport(records.compileReport({ tableViewData: savedTable, formats: savedFormats }));
    setIsPivotTableEmpty(isEmptySlice(savedTable?.slice));
    // Back in the grid, the next save reports just the table, without the hint about the chart.
    setViewType(GRID);
    setIsContentDirty(false);
  };
  // Cancel is the primary button and has no handler, so changes are discarded only through the
  // reset button.
  const askToReset = () =>
    showModal({
      type: MODAL_TYPE.WARNING,
      title: localize('reports.resetChangesQuestion'),
      content: localize('reports.resetPivotTableChangesConfirmation'),
      buttons: [
        { label: localize('actions.cancel'), primary: true },
        { label: localize('actions.reset'), onClick: reset },
      ],
    });

  return {
    tableApi,
    isReadOnly,
    savedTable,
    savedFormats,
    open,
    save,
    askToReset,
    isContentDirty,
    setIsContentDirty,
    isPivotTableEmpty,
    setIsPivotTableEmpty,
    viewType,
    setViewType,
  };
}
