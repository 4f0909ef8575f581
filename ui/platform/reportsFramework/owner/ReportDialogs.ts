import type { ReactNode } from 'react';
import type { ReportState } from '../model/ReportState';
import type { NewerView } from '../model/views/newerView';

/** What a report asks of its user, or shows beside itself. */
export interface ReportDialogs {
  /** Until the promise ends. */
  showSaving(saving: Promise<unknown>): void;
  /** The view takes too long to wait for. Whether it shall be made in the background. */
  offerBackgroundRun(): Promise<boolean>;
  /** Others have changed the view that was about to be saved. */
  openSave(newerView: NewerView, onSaved?: () => void): void;
  /** Asks for the name of a new view. */
  openSaveAs(onSaved?: () => void): void;
  /** Asks whether changes are to be saved or dropped. */
  askBeforeLeaving(question: {
    content?: ReactNode;
    onCancel: () => void;
    onContinue: () => void;
    onAction: () => void;
  }): void;
  print(reportState: ReportState): Promise<void>;
}
