import { localize } from '@tovu/i18n';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import { explainFailure } from '../../../core/http/explainFailure';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { Router } from '../../../core/router/Router';
import {
  generateReportView,
  getReportTemplates,
} from '../../../orvantis/contract/InsightExplorerApi';
import type { ReportApiProps } from '../../api/ReportApiProps';
import { openExplorerOfView } from '../openExplorerOfView';
import { GuidedAnalysisPanelView } from './GuidedAnalysisPanelView';
import type { PromptError } from './PromptValidator';
import type { SubmitQuestion } from './QuestionForm';
import './texts';

export type GuidedAnalysisPanelProps = Pick<
  ReportApiProps,
  'reportKey' | 'onGetIsDirtyOrFilterChanged' | 'onCustomNavigateWithDirtyCheck'
>;

const NONE: readonly PromptError[] = [];

/** Makes views of a report from a few answers. */
export function GuidedAnalysisPanelContainer({
  reportKey,
  onGetIsDirtyOrFilterChanged,
  onCustomNavigateWithDirtyCheck,
}: GuidedAnalysisPanelProps) {
  const load = useCallback(() => getReportTemplates(reportKey), [reportKey]);
  const { data, error, isLoading, refresh } = useAsync(load);
  const [errors, setErrors] = useState(NONE);
  const [failure, setFailure] = useState<readonly string[]>([]);
  const [busyQuestion, setBusyQuestion] = useState<string>();
  const errorKeys = useMemo(() => new Set(errors.flatMap(({ key }) => key ?? [])), [errors]);

  useEffect(() => {
    const close = () => GlobalPanel.close();
    Router.routeChange(close);
    return () => Router.removeRouteChange(close);
  }, []);

  const showView = (id: number) => {
    if (String(Router.getParams().exploreSettingsId) === String(id)) {
      Router.updateLocation(Router.getFullPath(), true);
      return;
    }
    onCustomNavigateWithDirtyCheck({
      isDirty: onGetIsDirtyOrFilterChanged(),
      content: localize('core.positiveDirtyCheck.guidedAnalysisSaveConfirmation'),
      onProceed: () => openExplorerOfView(reportKey, id),
    });
  };
  const submit: SubmitQuestion = async (name, answers, found) => {
    setErrors(found);
    setFailure([]);
    if (found.length) return;
    setBusyQuestion(name);
    try {
      const id = await stayOnPage(generateReportView(reportKey, name, answers));
      if (id !== undefined) showView(id);
    } catch (reason) {
      setFailure(explainFailure(reason));
    } finally {
      setBusyQuestion(undefined);
    }
  };

  return (
    <GuidedAnalysisPanelView
      {...{ reportKey, errorKeys, busyQuestion }}
      templates={isLoading ? undefined : data}
      reasons={isLoading ? undefined : explainFailure(error)}
      errors={[...errors.map(({ text }) => text), ...failure]}
      onTryAgain={() => refresh().catch(() => {})}
      onSubmitQuestion={useEvent(submit)}
    />
  );
}

/** Nothing once the page has been left: who is elsewhere by now isn't taken away from there. */
async function stayOnPage<Answer>(request: Promise<Answer>) {
  let hasLeft = false;
  const leave = () => {
    hasLeft = true;
  };
  Router.routeChange(leave);
  try {
    const answer = await request;
    return hasLeft ? undefined : answer;
  } finally {
    Router.removeRouteChange(leave);
  }
}
