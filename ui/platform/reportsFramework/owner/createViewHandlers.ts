/*
 * Handles a report's saved views: saving, changing attributes, opening, running and scheduling
 * them, along with exports, printing and leaving with unsaved changes. Saves and attribute changes
 * share one queue. Within it, a save of an existing view first asks `guard` whether the stored
 * view has changed, then sends the state and merges the answer. The user can open another view
 * while a request is on its way, so the code after such a request compares ids or reads the state
 * again before it changes anything.
 */
import { localize } from '@tovu/i18n';
import { createTaskQueue } from '../../core/async/createTaskQueue';
import { Complaint } from '../../core/http/Complaint';
import type { PositiveDirtyAction } from '../../core/unsavedChanges/DirtyStatePlugin';
import type { ReportApiHandlers, ViewSave } from '../api/ReportApiHandlers';
import { hasChanges, isDirtyOrFilterChanged, reset } from '../model/changes/changeTracking';
import { updateColumnSettings } from '../model/changes/columnChanges';
import {
  addSettingsSavedSuccessfullyMessage,
  postProcessSavedSettings,
} from '../model/changes/viewChanges';
import { ReportLoadingState, type ReportState } from '../model/ReportState';
import type { SavedReport } from '../model/requests/ReportAPISettingsService';
import { ReportExportService } from '../model/requests/ReportExportService';
import { isImplicitSaveAllowed, triggerSaveReportBeforeLeave } from '../model/saveBeforeLeave';
import { lookForView } from '../model/views/isViewGone';
import { normalizedScheduleDays } from '../model/views/loadedSettings';
import { NewerView } from '../model/views/newerView';
import { toDeletedView } from '../model/views/savedViews';
import { settingsForExecution } from '../model/views/sentSettings';
import { createSaveGuard } from './createSaveGuard';
import type { ReportDialogs } from './ReportDialogs';
import type { ReportRunner } from './ReportRunner';
import type { ReportStore } from './ReportStore';
import { afterSave, applyStoredAttributes } from './stateChanges';
import './texts';

/**
 * `onSaved` is handed to a save dialog, so that leaving can go on after the user has saved there.
 */
type SaveBeforeLeave = Parameters<PositiveDirtyAction>[0] & { onSaved?: () => void };

/** The actions for saved views, exports and printing, and for leaving the report. */
export function createViewHandlers(
  store: ReportStore,
  runner: ReportRunner,
  dialogs: ReportDialogs,
) {
  const { facade, events } = runner;
  /** Runs writes one after the other, since each starts with what the previous one has stored. */
  const write = createTaskQueue();
  // The guard gets functions and not values, so each check uses the props and state of that
  // moment.
  const guard = createSaveGuard(
    store,
    () => {
      const { reportKey, additionalFields } = store.props;
      const { state: reportState } = store;
      const { parameters } = reportState;
      return facade.getCurrentSettingsPersisted({
        reportKey,
        parameters,
        additionalFields,
        reportState,
      });
    },
    async () => {
      const { reportKey } = store.props;
      return (await facade.settings.loadAllSavedSettingsForReport(reportKey)).savedSettings;
    },
  );

  // Has to run inside `write`, as `save` does it. Called directly, it could check a version that
  // another write is just replacing.
  async function saveNow({
    settingsState,
    needsRun = false,
    isNavigateToNewView = true,
  }: ViewSave) {
    // `madeId` and `seenVersion` control the save itself, so they are kept out of the view's
    // attributes.
    const { madeId, seenVersion, ...reportTopLevelAttrs } = settingsState;
    // A deleted view can't be updated, so saving it creates a new view even if the caller didn't
    // ask for one.
    const isCreateNew = settingsState.isCreateNew || store.state.isViewDeleted === true;
    if (!isCreateNew) await guard.check(seenVersion);
    // Read after the check and not before it, so that edits made while the check was waiting are
    // part of the save.
    const { state: reportState, props, rowSelectionSettings } = store;
    const { applyTo, warnings } = await facade
      .saveReportSettings({
        reportKey: props.reportKey,
        reportState,
        reportTopLevelAttrs,
        isCreateNew,
        madeId,
      })
      .catch((error) => {
        // Only an update can later be mistaken for another user's change. A new view has no
        // earlier stored version to compare with.
        if (!isCreateNew) guard.noteFailure(error, reportState, reportTopLevelAttrs);
        throw error;
      });
    // Tells whether the report has moved on during the request. If view 7 was sent and the user
    // has opened view 9 since, the ids differ, and the answer for 7 must not overwrite the state
    // of 9. Then only the list of views and the messages are updated. The same happens for a new
    // view that the caller doesn't want to open.
    const isLeft = store.state.id !== reportState.id || Boolean(store.state.isViewLoading);
    if (isLeft || (isCreateNew && !isNavigateToNewView)) {
      store.apply((state) =>
        addSettingsSavedSuccessfullyMessage(listSavedView(state, applyTo), warnings),
      );
    } else {
      // `applyTo` gets the state of this moment and not the one that was sent, since the user may
      // have gone on working meanwhile.
      store.apply((state) =>
        afterSave(applyTo(state), { warnings, needsRun, rowSelectionSettings }),
      );
      if (isCreateNew) await openCreated(store.state.settingsId);
      // Not awaited, so the save counts as done before the rows arrive. The inline messages are
      // kept, or the run would remove the message about the save that was just added.
      if (needsRun && store.state.run_immediately) runner.run({ resetInlineMessages: false });
    }
    events.onEvent('SAVE_REPORT');
    return store.state;
  }

  /** Notifies the page around the report of a new view. The report shows the view already. */
  async function openCreated(newSettingId: number) {
    // Must be set before the page is told. The page may answer by passing the new id as its
    // `settingsId`, and the owner's `update` compares that with `createdId` to avoid loading a
    // view that is already shown.
    runner.createdId = newSettingId;
    try {
      await store.props.onOpenSavedSettingsById({ newSettingId, isCheckDirty: false });
    } catch (error) {
      // The view is stored by now, so a failure of the page is only logged and the save still
      // succeeds.
      console.error('The page could not take over the new view.', error);
    }
  }

  const save = (view: ViewSave) => {
    // The progress display and the caller share this promise, so both learn of the same result or
    // failure.
    const saving = write(() => saveNow(view));
    dialogs.showSaving(saving);
    return saving;
  };

  /** Saves the view before the user leaves. If a popup is needed, the user stays until it has saved. */
  const saveBeforeLeave = ({ onContinue, onStay, onSaved }: SaveBeforeLeave) =>
    triggerSaveReportBeforeLeave({
      isImplicitSaveAllowed: isImplicitSaveAllowed(store.state),
      async onTriggerImplicitSave() {
        try {
          await save({ settingsState: { name: store.state.settingsName ?? '' } });
        } catch (error) {
          // Leaving is called off before any dialog opens. A newer stored version leads to the
          // save dialog, a deleted view to saving under a new name, and any other error is just
          // shown.
          onStay();
          if (error instanceof NewerView) dialogs.openSave(error, onSaved);
          else if (store.state.isViewDeleted) dialogs.openSaveAs(onSaved);
          else store.showFailure(error);
          return;
        }
        // Stands outside the `try`, so an error thrown while leaving isn't treated as a failed
        // save.
        onContinue();
      },
      async onTriggerExplicitSave() {
        onStay();
        dialogs.openSaveAs(onSaved);
      },
    });

  const writeAttributes: typeof facade.settings.updateSettingsAttributes = (request) =>
    write(async () => {
      const view = await facade.settings.updateSettingsAttributes(request).catch(async (error) => {
        // `guard.read` loads the open view, so it can't tell anything about a failure that
        // concerns another one.
        if (request.settingsId === store.state.settingsId) await lookForView(error, guard.read);
        throw error;
      });
      store.apply((state) => applyStoredAttributes(state, view));
      return view;
    });

  const handlers = {
    onSaveReportSettings: save,
    onSaveReportSettingsAndRun: (settingsState) => save({ settingsState, needsRun: true }),
    async onPersistReportViewAttributes(
      settingsId,
      { name, description, type, locked, default: isDefault, access, settings },
    ) {
      const { reportKey } = store.props;
      const settingsConfig = { name, description, type, locked, default: isDefault, access };
      // Of the passed `settings`, only this value is sent. The other settings of the view stay out
      // of the request.
      const runImmediately = settings?.run_immediately;
      await writeAttributes({ reportKey, settingsId, settingsConfig, runImmediately });
    },
    async onUpdatePersonalDefaultSetting({ settingsId, isDefault }) {
      const { reportKey } = store.props;
      await facade.settings.updatePersonalDefaultSetting({ reportKey, settingsId, isDefault });
      // Keeps at most one default in the list. If view 1 is the default and view 2 becomes it,
      // every entry is rewritten: 1 gets false and 2 gets true. If `isDefault` is false, only the
      // entry with the given id changes.
      store.apply((state) => ({
        ...state,
        savedSettings: state.savedSettings?.map((view) =>
          view.id === settingsId || isDefault
            ? { ...view, default: isDefault && view.id === settingsId }
            : view,
        ),
      }));
    },
    async onSavedSettingsListUpdated() {
      const { settingsId } = store.state;
      const { reportKey } = store.props;
      const request = { reportKey, settingsId };
      const savedSettings = await facade.settings.loadSavedSettingsWithPostProcess(request);
      // Uses the view that is open when the list arrives, which may differ from the one in the
      // request.
      store.apply((state) => ({ ...state, savedSettings: markOpenView(state, savedSettings) }));
    },
    async onOpenSavedSettingsById(newSettingId) {
      // Read before the page opens the view, because afterwards the state may already hold the new
      // id.
      const { settingsId } = store.state;
      await store.props.onOpenSavedSettingsById({ newSettingId });
      // If the user opens the current view again, it is reset: the user has agreed to lose its changes.
      const isSame = newSettingId === settingsId && store.isOpen;
      if (isSame && hasChanges(store.state)) runner.changeAndRun(reset);
    },
    async onRunReportView(settingsId) {
      // Another view is opened and the current one is run. If loading is prevented for the current
      // view, nothing starts here, and the last step below takes care of it.
      if (settingsId !== store.state.settingsId) await handlers.onOpenSavedSettingsById(settingsId);
      else if (store.state.loadingState !== ReportLoadingState.LOADING_PREVENTED) runner.run();
      await runner.whenSettled();
      // Covers a newly opened view that hasn't loaded its rows by itself as well as the current
      // view skipped above. Waiting first avoids a second run of a view that is already running.
      if (store.state.loadingState === ReportLoadingState.LOADING_PREVENTED) await runner.run();
    },
    onMarkViewAsDeleted() {
      store.apply(toDeletedView);
    },
    async onSaveScheduleSettings(schedule) {
      const { settingsId, isViewDeleted } = store.state;
      const { reportKey } = store.props;
      const settingsConfig = { schedule };
      const explain = (cause?: unknown) =>
        new Complaint(localize('reports.deletedViewCantRun'), { cause });
      if (isViewDeleted) throw explain();
      const view = await writeAttributes({ reportKey, settingsId, settingsConfig }).catch(
        (error) => {
          // The failed write may have revealed that the view is gone, so the state is read again
          // here. The original error is kept as the cause.
          throw store.state.isViewDeleted ? explain(error) : error;
        },
      );
      // The schedule belongs to the view that was written, so it is ignored if another view has
      // been opened since.
      store.apply((state) =>
        state.id === view.id
          ? { ...state, schedule: normalizedScheduleDays(view.schedule) }
          : state,
      );
    },
    async onApplyExtraSettings({ extraExportSettings, columnsSettingsUpdates = [] }) {
      // The updates are applied one after the other to the state with the merged extra settings,
      // so a second update of the same column builds on the first. The store gets a single change.
      store.change((state) =>
        columnsSettingsUpdates.reduce<ReportState>(
          (changed, { column, newFormat, formatAttrs }) =>
            updateColumnSettings(changed, column, newFormat, formatAttrs),
          { ...state, extra_settings: { ...state.extra_settings, ...extraExportSettings } },
        ),
      );
      return store.state.extra_settings ?? {};
    },
    onActiveEmailConfigChange: (isActive) =>
      store.apply((state) => ({
        ...state,
        // A deleted view is no longer sent by email.
        isActiveEmailConfig: isActive && !state.isViewDeleted,
      })),
    onSetIsDeliverWithPayrollEnabled: (enabled) =>
      store.apply((state) => ({
        ...state,
        deliverWithPayrollSettings: { ...state.deliverWithPayrollSettings, enabled },
      })),
    onChangeReportSaveViewWarnings: (reportSaveViewWarnings) =>
      store.apply((state) => ({ ...state, reportSaveViewWarnings })),
    onClearReportSaveViewWarnings: () =>
      store.apply((state) => ({ ...state, reportSaveViewWarnings: [] })),

    onGetIsDirtyOrFilterChanged: () => isDirtyOrFilterChanged(store.state),
    async onGetCurrentSettingsPersisted() {
      const { state } = store;
      // The read can itself find out that the view was deleted and then gives undefined. In that
      // case, as for a view already known to be deleted, the last loaded version is returned.
      const stored = state.isViewDeleted ? undefined : await guard.read();
      const view = stored ?? store.state.storedView;
      if (!view) throw new Error('No view has been loaded yet.');
      return view;
    },
    onGetCurrentViewSettingsDTO: () => settingsForExecution(store.state),
    onCustomNavigateWithDirtyCheck({ isDirty, onProceed, content }) {
      if (!isDirty) {
        onProceed();
        return;
      }
      // The caller passes no callback for staying, so both cancelling and staying do nothing.
      const onCancel = () => {};
      dialogs.askBeforeLeaving({
        content,
        onCancel,
        onContinue: onProceed,
        // If the save needs a dialog, `onProceed` is called as `onSaved` from there. Otherwise it
        // is called as `onContinue` right after the save.
        onAction: () =>
          void saveBeforeLeave({ onContinue: onProceed, onStay: onCancel, onSaved: onProceed }),
      });
    },

    onLoadExportAssets: ({ isAbortedFn } = {}) =>
      ReportExportService.loadExportAssets(store.props.reportKey, store.state, isAbortedFn),
    onReportPrint: () => dialogs.print(store.state),
  } satisfies Partial<ReportApiHandlers>;

  return { handlers, saveBeforeLeave };
}

const markOpenView = ({ settingsId }: ReportState, savedSettings: ReportState['savedSettings']) =>
  postProcessSavedSettings({ savedSettings, settingsId });

/** Updates the list of saved views after a save, while the report shows another view. */
const listSavedView = (state: ReportState, applyTo: SavedReport['applyTo']): ReportState => ({
  ...state,
  savedSettings: markOpenView(state, applyTo(state).savedSettings),
});
