import { localize } from '@tovu/i18n';
import { useCallback, useState } from 'react';
import type { EditedPopupProps } from '../../../components/popups/useEditedPopup';
import { useAsync } from '../../../core/react/hooks/commonHooks';
import type { ReportSettingsResponse } from '../../../services/reports/reportViewRecords';
import { quietSelectorLists } from '../../../services/selectorLists/GeneralSelectorListService';
import { LoadingPopup } from '../LoadingPopup';
import { SaveViewPopupView } from './SaveViewPopupView';
import { isSystemView, type SaveViewState } from './saveViewState';
import './texts';

type MaybePromise<Value> = Value | Promise<Value>;

export interface SaveViewPopupProps extends EditedPopupProps {
  /** The stored view. If a function loads it, the user can try again after a failure. */
  currentSetting:
    | MaybePromise<ReportSettingsResponse>
    | (() => MaybePromise<ReportSettingsResponse>);
  isCreateNew?: boolean;
  isEditNameAndDescriptionOnly?: boolean;
  /** Whether the popup warns a user who locks the view that nobody can change or delete a locked view. */
  isWarnWhenLocked?: boolean;
  /** Why the user has to confirm the save, such as changes that another user has made to the view. */
  notice?: string;
  /** The popup closes when the promise resolves. When it rejects, the popup shows the reason. */
  onSave: (state: SaveViewState) => Promise<unknown>;
  onSaveAndRun?: (state: SaveViewState) => Promise<unknown>;
}

/** Asks what a view is called and who may use it, before it is stored. */
export function SaveViewPopupContainer({
  currentSetting: source,
  isCreateNew = false,
  notice,
  ...props
}: SaveViewPopupProps) {
  // Only the first `source` is used, so that the view isn't loaded again with each render.
  const [getSetting] = useState(() => (typeof source === 'function' ? source : () => source));
  const load = useCallback(
    async () => copySelection(await getSetting(), isCreateNew),
    [getSetting, isCreateNew],
  );
  const loading = useAsync(load);
  const { data } = loading;
  const isGone = data !== undefined && !isCreateNew && isSystemView(data);
  const isNew = isCreateNew || isGone;
  const title = localize(isNew ? 'reports.saveViewAs' : 'reports.saveView');
  if (data) {
    return (
      <SaveViewPopupView
        {...props}
        title={title}
        notice={isGone ? localize('reports.viewGone') : notice}
        currentSetting={data}
        isCreateNew={isNew}
      />
    );
  }
  return (
    <LoadingPopup
      title={title}
      loading={loading}
      failureTitle={localize('reports.viewNotLoaded')}
      close={props.close}
    />
  );
}

/** Copies the employee selection, so that the user's changes apply only when the view is saved. */
async function copySelection(view: ReportSettingsResponse, isCreateNew: boolean) {
  const { employee_selector } = view.access ?? {};
  // Copies no selection for a new view, since it isn't shared with anybody at first.
  if (!employee_selector || isCreateNew) return view;
  const copy = await quietSelectorLists.copy(employee_selector.id);
  return { ...view, access: { ...view.access, employee_selector: copy } };
}
