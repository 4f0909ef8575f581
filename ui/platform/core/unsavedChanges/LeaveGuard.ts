import type { ReactNode } from 'react';
import type { DirtyStatePlugin } from './DirtyStatePlugin';
import { type DirtyState, DirtyStateService } from './DirtyStateService';
import { ExternalLeaveMode } from './ExternalLeaveMode';
import { leaveDialogs } from './leaveDialogs';

/** The reason with which `LeaveGuard` rejects when the user stays. */
export const DIRTY_CHECK_REJECTION = 'dirty_check';

export interface LeavePageOptions {
  /** Whether there are unsaved changes. If set, the forms on the page aren't checked for them. */
  isDirty?: boolean;
  onLeavePage?: () => void;
  onStayOnPage?: () => void;
  /** The text of the dialog that asks about unsaved changes; by default a general one. */
  content?: ReactNode;
  /** The forms and editors whose unsaved changes count; by default all of them. */
  plugins?: readonly DirtyStatePlugin[];
}

/** Asks the user before unsaved changes are lost. */
export const LeaveGuard = {
  /** Fulfils when the page may be left, and rejects with `DIRTY_CHECK_REJECTION` when the user stays. */
  leavePage(options: LeavePageOptions = {}): Promise<void> {
    return leave(options, () => DirtyStateService.getLeaveState(options.plugins));
  },

  /** Fulfils when the popup on top may close; rejects when the user stays. Only its own changes count. */
  leavePopup(options: LeavePageOptions = {}): Promise<void> {
    const { isDirty, ...rest } = options;
    checkExclusive(options);
    return leave(typeof isDirty === 'boolean' ? options : rest, () =>
      DirtyStateService.getIsLatestDirty(options.plugins),
    );
  },
};

/** Settles the open question about unsaved changes as if the user had chosen to stay. */
let withdraw = () => {};

function leave(options: LeavePageOptions, getState: () => DirtyState): Promise<void> {
  checkOptions(options);
  const { isDirty, onLeavePage = () => {}, onStayOnPage = () => {} } = options;
  if (ExternalLeaveMode.isHandledExternally()) return Promise.resolve().then(onLeavePage);
  const state: DirtyState =
    isDirty === undefined ? getState() : { isDirty, positiveDirtyActions: null };
  const { content = state.question } = options;
  if (!state.isDirty) return Promise.resolve().then(onLeavePage);

  return new Promise<boolean>((resolve) => {
    const onLeave = () => resolve(true);
    const onStay = () => resolve(false);
    const { positiveDirtyActions } = state;
    // Resolves the promise of the dialog that is open, since the new dialog replaces it.
    withdraw();
    withdraw = onStay;
    if (!positiveDirtyActions) {
      leaveDialogs.unsavedChanges({ content, onOk: onLeave, onCancel: onStay });
      return;
    }
    const onAction = async () => {
      withdraw = () => {};
      try {
        await positiveDirtyActions[0]({ onContinue: onLeave, onStay });
      } catch (error) {
        console.error('The changes could not be saved before the page is left.', error);
        onStay();
      }
    };
    leaveDialogs.positiveDirtyCheck({ content, onCancel: onStay, onContinue: onLeave, onAction });
  }).then((isLeaving) => {
    if (isLeaving) {
      onLeavePage();
      return;
    }
    onStayOnPage();
    throw DIRTY_CHECK_REJECTION;
  });
}

function checkOptions(options: LeavePageOptions) {
  const { isDirty, onLeavePage, onStayOnPage } = options;
  if (isDirty !== undefined && typeof isDirty !== 'boolean') {
    throw new Error('customDirtyState can be either undefined or boolean');
  }
  for (const [name, callback] of Object.entries({ onLeavePage, onStayOnPage })) {
    if (callback === undefined || typeof callback === 'function') continue;
    throw new Error(`${name} can be either undefined or function`);
  }
  checkExclusive(options);
}

function checkExclusive({ isDirty, plugins = [] }: LeavePageOptions) {
  if (typeof isDirty !== 'boolean' || plugins.length === 0) return;
  throw new Error(
    'dirty state could be controlled either with the isDirty check or with a list of plugins',
  );
}
