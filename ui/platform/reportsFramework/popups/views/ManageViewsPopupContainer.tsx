/*
 * Keeps the state of the popup that manages a report's saved views, and hands it with the event
 * handlers to `ManageViewsPopupContent`. The list is loaded on mount, and filtering and sorting
 * then work on the loaded views without another request. Deleting a view and choosing the default
 * go through `write`, which reloads the list and notes in `viewToOpen` what should replace the
 * report's current view if that is gone. `componentClose` opens the noted view, whereas `run`
 * drops it first because the user has picked a view.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { progressModals } from '../../../components/modals/progressModals';
import { questionModals } from '../../../components/modals/questionModals';
import { type ShownInPopup, ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { AbortableCollection } from '../../../core/http/AbortableCollection';
import { explainFailure } from '../../../core/http/explainFailure';
import { useEffectOnce, useEvent } from '../../../core/react/hooks/commonHooks';
import { withAbortableContext } from '../../../core/react/withAbortableContext';
import type { ReportParameters } from '../../../services/reports/reportParamsCodec';
import type { SavedReportSetting } from '../../../services/reports/reportViewRecords';
import type { ReportApiHandlers } from '../../api/ReportApiHandlers';
import type { ReportSortItem } from '../../model/reportRecords';
import { ReportAPISettingsService } from '../../model/requests/ReportAPISettingsService';
import type { SettingsGroup } from '../../model/savedSettingRights';
import { isViewGone } from '../../model/views/isViewGone';
import { ManageViewsPopupContent } from './ManageViewsPopupContent';
import { findViewToOpen, listViewRows, type ManageViewsRow } from './manageViews';
import { SaveViewPopupContainer } from './SaveViewPopupContainer';
import type { SaveViewState } from './saveViewState';
import './texts';

export interface ManageViewsPopupProps
  extends ShownInPopup,
    Pick<
      ReportApiHandlers,
      | 'onOpenSavedSettingsById'
      | 'onMarkViewAsDeleted'
      | 'onSavedSettingsListUpdated'
      | 'onPersistReportViewAttributes'
    > {
  initialUiTypeFilter?: SettingsGroup;
  reportKey: string;
  parameters?: ReportParameters;
  additionalFields?: readonly string[];
  /** The view that the report shows. */
  currentSettingsId: number;
  isSingleChartMode?: boolean;
  onRun: ReportApiHandlers['onRunReportView'];
  ref?: Ref<{ componentClose(): void }>;
}

interface OwnProps extends ManageViewsPopupProps {
  abortableContext: AbortableCollection;
}

const BY_NAME: ReportSortItem[] = [{ name: 'name', isDescending: false }];

/** Lists the saved views of a report, to run, edit and delete them. */
export const ManageViewsPopupContainer = withAbortableContext(function ManageViewsPopup({
  initialUiTypeFilter,
  reportKey,
  parameters,
  additionalFields,
  currentSettingsId,
  isSingleChartMode,
  abortableContext,
  close,
  ref,
  ...report
}: OwnProps) {
  const [requests] = useState(() => new ReportAPISettingsService({ abortableContext }));
  // Is `undefined` until a load succeeds, and again after a failed one, so that the content shows
  // its loading panel instead of the table.
  const [views, setViews] = useState<readonly SavedReportSetting[]>();
  // Reads `initialUiTypeFilter` on the first render only. An empty string lets the views of all
  // groups through.
  const [filter, setFilter] = useState<SettingsGroup | ''>(initialUiTypeFilter ?? '');
  const [sorting, setSorting] = useState(BY_NAME);
  const [reasons, setReasons] = useState<readonly string[]>([]);
  const rows = useMemo(
    () => views && listViewRows(views, { filter, sorting }),
    [views, filter, sorting],
  );
  // Is a ref because nothing on screen depends on it. `componentClose` clears it before opening
  // the view, so a second call opens nothing.
  const viewToOpen = useRef<number>(undefined);
  useImperativeHandle(ref, () => ({
    componentClose() {
      const id = viewToOpen.current;
      viewToOpen.current = undefined;
      // Rejects if the user stays because of unsaved changes, which needs no message.
      if (id !== undefined) report.onOpenSavedSettingsById(id).catch(() => {});
    },
  }));

  const load = () =>
    requests.loadSavedSettingsWithPostProcess({ reportKey, settingsId: currentSettingsId });
  // Handles its own failure and then resolves to `undefined`, so callers may leave the promise
  // unawaited but must check the result before using it.
  const loadRows = async () => {
    setReasons([]);
    try {
      const listed = await load();
      setViews(listed);
      return listed;
    } catch (error) {
      // Hides the previous rows, which would look as if the user's change hadn't been saved.
      setViews(undefined);
      setReasons(explainFailure(error));
    }
  };
  useEffectOnce(() => void loadRows());

  /** Shows progress during a write, and then the updated views. */
  const write = async (task: () => Promise<unknown>) => {
    const stopProgress = progressModals.progress({
      id: 'manage-view-progress-modal',
      title: localize('core.processing'),
    });
    setReasons([]);
    try {
      await task();
      // Only logs a failure, since the report itself shows a message if its list of views can't load.
      report.onSavedSettingsListUpdated().catch(console.error);
      const changed = await loadRows();
      // Leaves out the filter on purpose: with the filter on the user's own views, a current view
      // from another group would be missing from the rows and be taken for deleted. The sorting
      // matters, since the last default row is picked. After a failed reload the value is
      // `undefined`, so nothing is opened.
      viewToOpen.current =
        changed && findViewToOpen(listViewRows(changed, { sorting }), currentSettingsId);
    } catch (error) {
      // Only a failed `task` gets here, as `loadRows` doesn't reject. The rows stay in place and
      // the reasons appear above them.
      setReasons(explainFailure(error));
    } finally {
      stopProgress();
    }
  };

  const run = useEvent((id: number) => {
    viewToOpen.current = undefined;
    close?.();
    report.onRun(id).catch(() => {});
  });
  // The request can only set a default, not remove one, so a row that is already the default needs
  // no write.
  const setDefault = useEvent(({ id, default: isDefault }: ManageViewsRow) => {
    if (isDefault) return;
    write(() =>
      requests.updatePersonalDefaultSetting({ reportKey, settingsId: id, isDefault: true }),
    );
  });
  const deleteView = async (id: number) => {
    try {
      await requests.deleteSettings(reportKey, id);
    } catch (error) {
      // Counts a failed deletion as done if `isViewGone` finds that the view no longer exists.
      // Other errors go on to `write`, which shows them.
      if (!(await isViewGone(error, id, load))) throw error;
    }
    if (id === currentSettingsId) report.onMarkViewAsDeleted();
  };
  const askToDelete = useEvent(({ id, name }: ManageViewsRow) =>
    questionModals.delete({
      id: 'delete_view_confirmation',
      title: localize('reports.manageViewsDeleteViewQuestion'),
      content: localize('reports.manageViewsDeleteViewWarn', [`"${name}"`]),
      onOk: () => void write(() => deleteView(id)),
    }),
  );
  // Doesn't use `write`, because the edit popup shows the progress and failures of its own save.
  const edit = useEvent(({ id: settingsId }: ManageViewsRow) => {
    let isToRun = false;
    // Rejects only if the view can't be stored, which keeps the edit popup open with the reason.
    // The list is refreshed without waiting, so the popup needn't stay open for it.
    const save = async (state: SaveViewState) => {
      await report.onPersistReportViewAttributes(settingsId, state);
      report.onSavedSettingsListUpdated().catch(console.error);
      loadRows();
    };
    ViewPopupService.showPopup({
      baseId: 'reportsFramework-manageViewsPopup-editView',
      componentElement: (
        <SaveViewPopupContainer
          currentSetting={() =>
            requests.loadUnconvertedSettingByReportAndId({
              reportKey,
              settingsId,
              parameters,
              additionalFields,
            })
          }
          onSave={save}
          onSaveAndRun={async (state) => {
            // The flag is set after the save has succeeded, so a failed or cancelled edit doesn't
            // run the view.
            await save(state);
            isToRun = true;
          }}
        />
      ),
      // Waits until the edit popup has closed, since `run` closes this popup too.
      onAfterClose: () => isToRun && run(settingsId),
    });
  });

  return (
    <ManageViewsPopupContent
      rows={rows}
      reasons={reasons}
      sorting={sorting}
      isSingleChartMode={isSingleChartMode}
      close={close}
      filterValue={filter}
      onReload={loadRows}
      onSort={setSorting}
      onFilterChange={setFilter}
      onRun={run}
      onEdit={edit}
      onDelete={askToDelete}
      onSetDefault={setDefault}
    />
  );
});
