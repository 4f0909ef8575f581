/*
 * Loads the question templates of a report, submits the user's answers and opens the view that is
 * created from them. A submission first stops at validation errors; otherwise the request runs
 * through `askOnPage`, and its id goes to `showView`. The question in progress is kept in `asked`,
 * outside the component, so a panel that is closed and opened again still shows it as busy.
 * Leaving the page clears it, after which a late answer or failure is ignored.
 */
import { localize } from '@tovu/i18n';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import { messageModals } from '../../../components/modals/messageModals';
import { ObservableValue } from '../../../core/collections/ObservableValue';
import { explainFailure } from '../../../core/http/explainFailure';
import { useEvent, useObservableValue } from '../../../core/react/hooks/commonHooks';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { Router } from '../../../core/router/Router';
import { getReportTemplates } from '../../../orvantis/contract/InsightExplorerApi';
import type { ReportApiHandlers } from '../../api/ReportApiHandlers';
import { openExplorerOfView } from '../openExplorerOfView';
import { createAnswerView } from './createAnswerView';
import { GuidedAnalysisPanelView } from './GuidedAnalysisPanelView';
import type { PromptError } from './PromptValidator';
import type { SubmitQuestion } from './QuestionForm';
import './texts';

export interface GuidedAnalysisPanelProps
  extends Pick<
    ReportApiHandlers,
    'onGetIsDirtyOrFilterChanged' | 'onCustomNavigateWithDirtyCheck'
  > {
  reportKey: string;
}

const NONE: readonly PromptError[] = [];

interface AskedQuestion {
  reportKey: string;
  name: string;
}

/** The guided analysis question that is being answered. It stays set if the user closes the panel. */
const asked = new ObservableValue<AskedQuestion | undefined>(undefined);

/** The panel for guided analysis, which creates views of a report from the answers to a few questions. */
export function GuidedAnalysisPanelContainer({
  reportKey,
  onGetIsDirtyOrFilterChanged,
  onCustomNavigateWithDirtyCheck,
}: GuidedAnalysisPanelProps) {
  // Keeps its identity until the report changes, since `useAsync` receives it as the function to
  // run.
  const load = useCallback(() => getReportTemplates(reportKey), [reportKey]);
  const { data, error, isLoading, refresh } = useAsync(load);
  const [errors, setErrors] = useState(NONE);
  const [failure, setFailure] = useState<readonly string[]>([]);
  const busy = useObservableValue(asked);
  // A ref, because `submit` reads it after an await, when state captured by its closure could be
  // out of date.
  const isOpen = useRef(false);
  const errorKeys = useMemo(() => new Set(errors.flatMap(({ key }) => key ?? [])), [errors]);

  useEffect(() => {
    // The same function must reach both router calls, or the listener couldn't be removed on
    // unmount.
    const close = () => GlobalPanel.close();
    Router.routeChange(close);
    isOpen.current = true;
    return () => {
      Router.removeRouteChange(close);
      isOpen.current = false;
    };
  }, []);

  const showView = (id: number) => {
    // Compared as strings, because the id is a number and a route parameter may be text. If the
    // page already stands on this view, there is nothing to leave and the check for unsaved
    // changes is skipped.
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
  // Both kinds of message are reset first, so those of an earlier attempt don't linger beside the
  // new ones.
  const submit: SubmitQuestion = async (name, answers, found) => {
    setErrors(found);
    setFailure([]);
    if (found.length) return;
    try {
      // The name stands in for the title if the template isn't found or has no title.
      const { title = name } = data?.templates?.find((template) => template.name === name) ?? {};
      const view = createAnswerView({ reportKey, name, title }, answers);
      const id = await askOnPage({ reportKey, name }, view);
      // The id is undefined when the question no longer counts, and then the user stays where they
      // are.
      if (id !== undefined) showView(id);
    } catch (reason) {
      const reasons = explainFailure(reason);
      // A closed panel can't show the reasons, so they go into a modal instead.
      if (isOpen.current) setFailure(reasons);
      else messageModals.error({ content: reasons.join(' ') });
    }
  };

  return (
    <GuidedAnalysisPanelView
      reportKey={reportKey}
      errorKeys={errorKeys}
      busyQuestion={busy?.reportKey === reportKey ? busy.name : undefined}
      templates={isLoading ? undefined : data}
      reasons={isLoading ? undefined : explainFailure(error)}
      errors={[...errors.map(({ text }) => text), ...failure]}
      onTryAgain={() => refresh().catch(() => {})}
      onSubmitQuestion={useEvent(submit)}
    />
  );
}

/** Resolves with `undefined` if the user has left the page, so that no message appears on another one. */
async function askOnPage<Answer>(question: AskedQuestion, request: Promise<Answer>) {
  const end = () => {
    // Compares object identity, so an older question can't clear a newer one. If A is followed by
    // B, the end of A leaves B in place.
    if (asked.value === question) asked.next(undefined);
  };
  asked.next(question);
  // Leaving the page only drops the question; the request itself isn't cancelled and may still
  // create the view.
  Router.routeChange(end);
  try {
    const answer = await request;
    // Evaluated before the `finally` block clears `asked`, so a question that is still current
    // does return its answer.
    return asked.value === question ? answer : undefined;
  } catch (reason) {
    if (asked.value === question) throw reason;
    return undefined;
  } finally {
    Router.removeRouteChange(end);
    end();
  }
}
