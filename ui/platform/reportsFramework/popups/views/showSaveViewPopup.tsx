import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { AbortableCollection } from '../../../core/http/AbortableCollection';
import { ReportViewRequests } from '../../../services/reports/ReportViewRequests';
import type { ViewToStore } from '../../api/ReportApiHandlers';
import type { OwnedReport } from '../../api/useReport';
import type { NewerView } from '../../model/views/newerView';
import { createOverwrite } from './createOverwrite';
import { createViewOnce } from './createViewOnce';
import { SaveViewPopupContainer } from './SaveViewPopupContainer';

export interface SaveViewOptions {
  isCreateNew?: boolean;
  /** Set if the view was changed elsewhere in the meantime. The popup tells the user. */
  newerView?: NewerView;
  /** Called after the popup has closed, if the view was saved. */
  onSaved?: () => void;
}

/** Asks for a view's name and who may use it, and saves it, or a copy. */
export function showSaveViewPopup(
  { getHost, actions }: Pick<OwnedReport, 'getHost' | 'actions'>,
  { isCreateNew = false, newerView, onSaved }: SaveViewOptions = {},
) {
  const requests = new ReportViewRequests({ abortableContext: new AbortableCollection() });
  const startCreation = () => createViewOnce(getHost().reportKey, requests);
  let create = isCreateNew ? startCreation() : undefined;
  const overwrite = createOverwrite(newerView);

  const saveWith = (write: (view: ViewToStore) => Promise<unknown>) => (view: ViewToStore) => {
    if (!view.isCreateNew) return overwrite((seenVersion) => write({ ...view, seenVersion }));
    // A deleted view is created again, since it can only be saved as a new one.
    create ??= startCreation();
    return create(view.name, (madeId) => write({ ...view, madeId }));
  };
  ViewPopupService.showPopup({
    baseId: 'reportsFramework-actionSave',
    onAfterClose: ({ data }) => {
      if (data?.isClosedAfterSaveIsTriggered) onSaved?.();
    },
    componentElement: (
      <SaveViewPopupContainer
        isWarnWhenLocked
        isCreateNew={isCreateNew}
        notice={newerView?.message}
        currentSetting={actions.onGetCurrentSettingsPersisted}
        onSave={saveWith((settingsState) => actions.onSaveReportSettings({ settingsState }))}
        onSaveAndRun={saveWith(actions.onSaveReportSettingsAndRun)}
      />
    ),
  });
}
