import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import { getReportPath } from '../../../services/reports/reportAddresses';
import { ReportLoadingState, type ReportState } from '../ReportState';
import type { ExportMessage } from '../reportRecords';
import { settingsForExecution } from '../views/sentSettings';

/** The exports of a view that are made in the background. */
export interface ScheduledViewExports {
  name: string;
  settings_id: number;
  /** The status of each export: "COMPLETED", or "PENDING" and "IN_PROGRESS" while it is under way. */
  pending_exports: { status: string }[];
}

type BackgroundExportMessages = Pick<
  ReportState,
  'completedExportMessage' | 'inProgressExportsMessages'
>;

interface PollSettings {
  reportKey: string;
  onUpdateMessages: (messages: BackgroundExportMessages) => void;
}

/** How often the client requests the state of exports that run in the background, in ms. */
const BACKGROUND_EXPORT_POLL_MS = 60_000;

/** Long exports that run in the background. Each report on the screen has its own instance. */
export class ReportBackgroundProcessingService extends DataService {
  private currentPollId = 0;
  private timer?: ReturnType<typeof setTimeout>;

  scheduleBackgroundExport({
    reportKey,
    reportState,
  }: {
    reportKey: string;
    reportState: ReportState;
  }) {
    const path = `${getReportPath(reportKey)}/scheduled`;
    return this.post(path, settingsForExecution(reportState), undefined, {
      ...EXPLAINED_IN_PLACE,
      fullResponse: false,
    });
  }

  loadPendingExports({ reportKey }: { reportKey: string }) {
    const path = `${getReportPath(reportKey)}/scheduled`;
    return this.read<ScheduledViewExports[]>(path, undefined, undefined, { isBackground: true });
  }

  /** The state of background exports for a report that has just opened. */
  async processPendingExports({
    reportKey,
    activeViewId,
  }: {
    reportKey: string;
    activeViewId?: number;
  }): Promise<Partial<ReportState>> {
    const exports = await this.loadPendingExports({ reportKey });
    const messages = getMessagesData(exports, activeViewId);
    const { completedExport, inProgressExports, isCurrentViewInProcessOfBGExport } = messages;
    return {
      ...(isCurrentViewInProcessOfBGExport && {
        loadingState: ReportLoadingState.BACKGROUND_EXPORT,
      }),
      ...(inProgressExports.length > 0 && { inProgressExportsMessages: inProgressExports }),
      ...(completedExport && { completedExportMessage: completedExport }),
    };
  }

  /** Calls `onUpdateMessages` until all exports are completed. Resolves after the first request. */
  async startPolling(settings: PollSettings) {
    this.stopPolling();
    await this.poll(settings, this.currentPollId);
  }

  stopPolling() {
    this.currentPollId += 1;
    clearTimeout(this.timer);
  }

  private async poll(settings: PollSettings, pollId: number) {
    const isOver = await this.tellNews(settings, pollId).catch((error) => {
      // Polling continues: the report may stay locked until its export is known to be completed.
      console.warn('The exports in the background could not be loaded.', error);
      return false;
    });
    if (isOver || pollId !== this.currentPollId) return;
    this.timer = setTimeout(() => this.poll(settings, pollId), BACKGROUND_EXPORT_POLL_MS);
  }

  private async tellNews({ reportKey, onUpdateMessages }: PollSettings, pollId: number) {
    const exports = await this.loadPendingExports({ reportKey });
    if (pollId !== this.currentPollId) return true;
    const { completedExport, inProgressExports } = getMessagesData(exports);
    onUpdateMessages({
      completedExportMessage: completedExport,
      inProgressExportsMessages: inProgressExports,
    });
    return inProgressExports.length === 0;
  }
}

export function getMessagesData(exports: readonly ScheduledViewExports[], activeViewId?: number) {
  const list = (...statuses: string[]) =>
    exports
      .filter(({ pending_exports }) =>
        pending_exports.some(({ status }) => statuses.includes(status)),
      )
      .map(({ name, settings_id }) => ({ reportViewName: name, reportViewId: settings_id }));
  const inProgressExports = list('PENDING', 'IN_PROGRESS');
  return {
    inProgressExports,
    completedExport: list('COMPLETED').at(-1) ?? null,
    isCurrentViewInProcessOfBGExport: hasView(inProgressExports, activeViewId),
  };
}

const hasView = (messages: readonly ExportMessage[], viewId?: number) =>
  messages.some(({ reportViewId }) => reportViewId === viewId);

/** Whether other exports are in progress or completed than before. Their order doesn't matter. */
export function isMessagesChanged({
  prevCompleted,
  prevInProgress,
  newCompleted,
  newInProgress,
}: {
  prevCompleted: ExportMessage | null;
  prevInProgress: readonly ExportMessage[];
  newCompleted: ExportMessage | null;
  newInProgress: readonly ExportMessage[];
}) {
  const listIds = (messages: readonly ExportMessage[]) =>
    messages
      .map(({ reportViewId }) => reportViewId)
      .sort((a, b) => a - b)
      .join();
  return (
    prevCompleted?.reportViewId !== newCompleted?.reportViewId ||
    listIds(prevInProgress) !== listIds(newInProgress)
  );
}

/** Whether the export for which the view was locked is over. */
export const isNeedToEnableReport = ({
  reportViewId,
  loadingState,
  inProgressExportsMessages,
}: Pick<ReportState, 'loadingState' | 'inProgressExportsMessages'> & { reportViewId: number }) =>
  loadingState === ReportLoadingState.BACKGROUND_EXPORT &&
  !hasView(inProgressExportsMessages, reportViewId);
