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
  /** The view as it is stored. What a function loads can be tried again. */
  currentSetting:
    | MaybePromise<ReportSettingsResponse>
    | (() => MaybePromise<ReportSettingsResponse>);
  isCreateNew?: boolean;
  isEditNameAndDescriptionOnly?: boolean;
  /** Says what a lock does, for who is about to set one. */
  isWarnWhenLocked?: boolean;
  /** Why the view can't just be saved. */
  notice?: string;
  /** The popup stays open until the promise is kept, and says why it is broken. */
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
  // Another drawing of the opener doesn't load anew.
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

/** What is chosen here changes only this copy of the people, until the view is saved with it. */
async function copySelection(view: ReportSettingsResponse, isCreateNew: boolean) {
  const { employee_selector } = view.access ?? {};
  // A new view begins with nobody.
  if (!employee_selector || isCreateNew) return view;
  const copy = await quietSelectorLists.copy(employee_selector.id);
  return { ...view, access: { ...view.access, employee_selector: copy } };
}
