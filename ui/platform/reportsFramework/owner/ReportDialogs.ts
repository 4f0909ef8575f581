import type { ReactNode } from 'react';
import type { ReportState } from '../model/ReportState';
import type { NewerView } from '../model/views/newerView';

/** The dialogs that a report opens, and the function that prints the report. */
export interface ReportDialogs {
  /** Shows the progress of a save until the promise settles. */
  showSaving(saving: Promise<unknown>): void;
  /** Offers to run a slow view in the background. Resolves with whether the user agrees. */
  offerBackgroundRun(): Promise<boolean>;
  /** Opens the popup that saves a view which other users have changed since it was loaded. */
  openSave(newerView: NewerView, onSaved?: () => void): void;
  /** Asks for the name of a new view. */
  openSaveAs(onSaved?: () => void): void;
  /** Asks the user whether changes of the view are to be saved or dropped. */
  askBeforeLeaving(question: {
    content?: ReactNode;
    onCancel: () => void;
    onContinue: () => void;
    onAction: () => void;
  }): void;
  print(reportState: ReportState): Promise<void>;
}
