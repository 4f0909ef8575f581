import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import './texts';

interface LeaveDialog {
  /** The text of the dialog about unsaved changes; by default a general one. */
  content?: ReactNode;
  onCancel: () => void;
}

export interface LeaveDialogs {
  unsavedChanges(dialog: LeaveDialog & { onOk: () => void }): void;
  /** Shows a dialog that also offers to save the changes. */
  positiveDirtyCheck(dialog: LeaveDialog & { onContinue: () => void; onAction: () => void }): void;
}

/** The dialogs about unsaved changes: the browser's own until the dialog service fills these in. */
export const leaveDialogs: LeaveDialogs = {
  unsavedChanges: ({ content, onOk, onCancel }) => ask(content, onOk, onCancel),
  positiveDirtyCheck: ({ content, onContinue, onCancel }) => ask(content, onContinue, onCancel),
};

function ask(content: ReactNode, onLeave: () => void, onStay: () => void) {
  const question = typeof content === 'string' ? content : localize('core.youLoseNotSavedChanges');
  if (window.confirm(question)) onLeave();
  else onStay();
}
