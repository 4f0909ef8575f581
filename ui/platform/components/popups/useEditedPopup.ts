import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { explainFailure } from '../../core/http/explainFailure';
import { LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import type { ShownInPopup } from './ViewPopupService';

export interface EditedPopupProps extends ShownInPopup {
  /** Lets the popup warn about unsaved changes before it closes. */
  ref?: Ref<{ componentClose(): unknown }>;
}

/**
 * For popups that apply all their changes at once. Escape, the close button and a click outside warn before
 * changes are lost, Cancel doesn't.
 */
export function useEditedPopup({ close, ref }: EditedPopupProps, isChanged: boolean) {
  const isDone = useRef(false);
  const [isApplying, setIsApplying] = useState(false);
  /** Why the latest changes in the popup couldn't be applied. */
  const [reasons, setReasons] = useState<readonly string[]>([]);
  useImperativeHandle(ref, () => ({
    componentClose: () =>
      isDone.current || (!isApplying && LeaveGuard.leavePopup({ isDirty: isChanged })),
  }));
  const leave = (data?: unknown) => {
    isDone.current = true;
    close?.(data);
  };
  /** Runs `change`, then closes the popup. If `change` fails, the popup stays open with all input. */
  const apply = async (change: () => unknown, closeData?: unknown) => {
    setIsApplying(true);
    setReasons([]);
    try {
      await change();
      leave(closeData);
    } catch (error) {
      setReasons(explainFailure(error));
    } finally {
      setIsApplying(false);
    }
  };
  return { apply, isApplying, reasons, cancel: () => leave(), askToClose: () => close?.() };
}
