import { Router } from '../../core/router/Router';
import { resolveHash } from '../../core/router/routes';
import { type DirtyScope, DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import { isDirty } from '../model/changes/changeTracking';
import { isViewShown } from '../model/ReportState';
import type { ReportOwner } from './createReportOwner';

/** Has the user asked before changes of the view are lost. Returns what ends that. */
export function startDirtyCheck({ store, saveBeforeLeave }: ReportOwner, scope?: DirtyScope) {
  const { isEnabledDirtyChecking = true, dirtyCheckPluginRef: ref } = store.props;
  if (!isEnabledDirtyChecking) return () => {};
  const plugin = DirtyStateService.registerPositiveCheckPlugin({
    onDirtyActionCallback: (answer) =>
      saveBeforeLeave({ ...answer, onSaved: leadOn(resolveHash().path) }),
    positiveCheckPattern: DirtyStateService.POSITIVE_CHEK_PATTERN.PRIMARY_DISCARD,
    scope,
  });
  if (ref) ref.current = plugin;
  // Whoever has left a view has been asked about its changes.
  const unlisten = store.$state.subscribe((state) =>
    plugin.setDirty(isViewShown(state) && isDirty(state)),
  );
  return () => {
    unlisten();
    plugin.unRegister();
    if (ref) ref.current = null;
  };
}

/** While the page is asked, the address is that of the next page already. It comes after all once a popup has saved the view. */
const leadOn = (path: string) =>
  path === Router.path ? undefined : () => Router.navigate(path, undefined, true);
