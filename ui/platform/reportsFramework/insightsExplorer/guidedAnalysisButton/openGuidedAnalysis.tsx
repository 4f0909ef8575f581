import { lazy, Suspense } from 'react';
import { Spinner } from '../../../components/display/Spinner';
import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { GuidedAnalysisPanelProps } from '../guidedAnalysis/GuidedAnalysisPanelContainer';

const GuidedAnalysisPanel = lazy(async () => {
  const part = await loadPart(import('../guidedAnalysis/GuidedAnalysisPanelContainer'));
  return { default: part.GuidedAnalysisPanelContainer };
});

/** Opens the panel that makes views of a report from a few answers. */
export const openGuidedAnalysis = ({
  reportKey,
  onGetIsDirtyOrFilterChanged,
  onCustomNavigateWithDirtyCheck,
}: GuidedAnalysisPanelProps) =>
  GlobalPanel.open(
    <Suspense fallback={<Spinner />}>
      <GuidedAnalysisPanel
        reportKey={reportKey}
        onGetIsDirtyOrFilterChanged={onGetIsDirtyOrFilterChanged}
        onCustomNavigateWithDirtyCheck={onCustomNavigateWithDirtyCheck}
      />
    </Suspense>,
  );
