import type { ReactNode } from 'react';
import type { ReportState } from '../model/ReportState';

/** What a report asks of its user, or shows beside itself. */
export interface ReportDialogs {
  /** Until the promise ends. */
  showSaving(saving: Promise<unknown>): void;
  /** The view takes too long to wait for. Whether it shall be made in the background. */
  offerBackgroundRun(): Promise<boolean>;
  /** Asks for the name of a new view. */
  openSaveAs(): void;
  /** Asks whether changes are to be saved or dropped. */
  askBeforeLeaving(question: {
    content?: ReactNode;
    onCancel: () => void;
    onContinue: () => void;
    onAction: () => void;
  }): void;
  print(reportState: ReportState): Promise<void>;
}
