import { type DirtyScope, DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import { isDirty } from '../model/changes/changeTracking';
import { isViewShown } from '../model/ReportState';
import type { ReportOwner } from './createReportOwner';

/** Has the user asked before changes of the view are lost. Returns what ends that. */
export function startDirtyCheck({ store, saveBeforeLeave }: ReportOwner, scope?: DirtyScope) {
  const { isEnabledDirtyChecking = true, dirtyCheckPluginRef: ref } = store.props;
  if (!isEnabledDirtyChecking) return () => {};
  const plugin = DirtyStateService.registerPositiveCheckPlugin({
    onDirtyActionCallback: saveBeforeLeave,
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
