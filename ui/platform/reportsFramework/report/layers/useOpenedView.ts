import { type RefObject, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { DirtyStatePlugin } from '../../../core/unsavedChanges/DirtyStatePlugin';
import { LeaveGuard } from '../../../core/unsavedChanges/LeaveGuard';
import type { ReportApiInputProps } from '../../api/ReportApiProps';

/** The open view of a report, and the function that opens another one. */
export function useOpenedView<View extends object>(
  dirtyCheckPluginRef: ReportApiInputProps['dirtyCheckPluginRef'],
  switchTo: (view: View, settingsId: number) => View,
) {
  const [view, setView] = useState<View>();
  const ownRef = useRef<DirtyStatePlugin>(null);
  const pluginRef: RefObject<DirtyStatePlugin | null> = dirtyCheckPluginRef ?? ownRef;

  const onOpenSavedSettingsById = useEvent<
    Parameters<ReportApiInputProps['onOpenSavedSettingsById']>,
    Promise<void>
  >(async ({ newSettingId, isCheckDirty = true }) => {
    // Asks the user only about unsaved changes of the report, since the page around it stays open.
    const { current: plugin } = pluginRef;
    if (isCheckDirty && plugin) await LeaveGuard.leavePage({ plugins: [plugin] });
    flushSync(() => setView((now) => now && switchTo(now, newSettingId)));
  });
  return { view, setView, supplied: { onOpenSavedSettingsById, dirtyCheckPluginRef: pluginRef } };
}
