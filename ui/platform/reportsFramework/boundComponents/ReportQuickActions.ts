import { useEffect } from 'react';
import type { ReportActionsApi } from '../api/ReportActionsApi';
import { ReportLoadingState } from '../model/ReportState';

interface ReportQuickActionsProps {
  reportActions?: ReportActionsApi;
  loadingState?: ReportLoadingState;
  onSetReportActions?: (actions: ReportActionsApi) => void;
}

/** Renders nothing. Passes the report's actions to the page around it once the report is ready. */
export function ReportQuickActions({
  reportActions,
  loadingState,
  onSetReportActions,
}: ReportQuickActionsProps) {
  const isReady =
    loadingState === ReportLoadingState.LOADED ||
    loadingState === ReportLoadingState.LOADING_PREVENTED;
  useEffect(() => {
    if (reportActions && isReady) onSetReportActions?.(reportActions);
  }, [reportActions, isReady, onSetReportActions]);
  return null;
}
