/*
 * Opens guided analysis in the global panel and loads the panel's code on demand. The panel's
 * module is otherwise imported only for a type, which leaves no import at run time, so showing the
 * button doesn't load it.
 */
import { Spinner } from '../../../components/display/Spinner';
import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import { PartFailure } from '../../../components/messages/PartFailure';
import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { GuidedAnalysisPanelProps } from '../guidedAnalysis/GuidedAnalysisPanelContainer';

/**
 * Created once for the module, so that each opening uses the same component type rather than a new
 * one.
 */
const GuidedAnalysisPanel = onDemand(
  async () =>
    (await loadPart(import('../guidedAnalysis/GuidedAnalysisPanelContainer')))
      .GuidedAnalysisPanelContainer,
  () => <Spinner />,
  PartFailure,
);

/** Opens the panel that creates views of a report from the user's answers to a few questions. */
export const openGuidedAnalysis = ({
  reportKey,
  onGetIsDirtyOrFilterChanged,
  onCustomNavigateWithDirtyCheck,
}: GuidedAnalysisPanelProps) =>
  GlobalPanel.open(
    <GuidedAnalysisPanel
      reportKey={reportKey}
      onGetIsDirtyOrFilterChanged={onGetIsDirtyOrFilterChanged}
      onCustomNavigateWithDirtyCheck={onCustomNavigateWithDirtyCheck}
    />,
  );
