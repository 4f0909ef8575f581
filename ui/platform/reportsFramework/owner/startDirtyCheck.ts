import { Router } from '../../core/router/Router';
import { resolveHash } from '../../core/router/routes';
import { type DirtyScope, DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import { isDirty } from '../model/changes/changeTracking';
import { isViewShown } from '../model/ReportState';
import type { ReportOwner } from './createReportOwner';

/** Asks the user before changes of the view are lost. Returns a function that ends the check. */
export function startDirtyCheck({ store, saveBeforeLeave }: ReportOwner, scope?: DirtyScope) {
  const { isEnabledDirtyChecking = true, dirtyCheckPluginRef: ref } = store.props;
  if (!isEnabledDirtyChecking) return () => {};
  const plugin = DirtyStateService.registerPositiveCheckPlugin({
    onDirtyActionCallback: (answer) =>
      saveBeforeLeave({ ...answer, onSaved: openAfterSave(resolveHash().path) }),
    positiveCheckPattern: DirtyStateService.POSITIVE_CHEK_PATTERN.PRIMARY_DISCARD,
    scope,
  });
  if (ref) ref.current = plugin;
  // Changes of a view that is being replaced don't count: the user was asked about them before.
  const unlisten = store.$state.subscribe((state) =>
    plugin.setDirty(isViewShown(state) && isDirty(state)),
  );
  return () => {
    unlisten();
    plugin.unRegister();
    if (ref) ref.current = null;
  };
}

/** Once a popup has saved the view, opens the page at `path`, for which the user wanted to leave. */
const openAfterSave = (path: string) =>
  path === Router.path ? undefined : () => Router.navigate(path, undefined, true);
