/*
 * Decides once, when a report mounts, whether the insights explorer takes its place.
 * `findExplored` looks first at the props and then at the address, and its result either feeds the
 * explorer or lets the wrapped report render with its props unchanged.
 */
import { createElement, lazy, Suspense, useState } from 'react';
import { Spinner } from '../../../components/display/Spinner';
import { customWrapper } from '../../../core/react/wrapper';
import { Router } from '../../../core/router/Router';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { ReportKey } from '../../model/ReportKey';
import type { OpenedView } from './openedView';

/**
 * `lazy` needs a module with a default export, so the named one is repackaged. The import starts
 * only when an explorer is first rendered.
 */
const InsightsExplorer = lazy(async () => {
  const part = await loadPart(import('../../insightsExplorer/InsightsExplorer'));
  return { default: part.InsightsExplorer };
});

interface ExploredReport extends OpenedView {
  exploreReportKey?: string;
  exploreSettingsId?: number | string;
  additionalFields?: readonly string[];
}

/** Shows the explorer in place of the report that the address names. Others on the page stay. */
export const withExplore = customWrapper(
  'withExplore',
  function Explored(props: ExploredReport, Inner) {
    // The initializer runs once per mount, so a later change of the address or props doesn't swap
    // a report that is already shown.
    const [explored] = useState(() => findExplored(props));
    if (!explored) return createElement(Inner, props);
    return (
      <Suspense fallback={<Spinner />}>
        <InsightsExplorer
          {...explored}
          reportTitle={props.reportTitle}
          reportParameters={props.parameters}
          additionalFields={props.additionalFields}
        />
      </Suspense>
    );
  },
);

function findExplored({ exploreReportKey, exploreSettingsId, ...place }: ExploredReport) {
  if (exploreReportKey && exploreSettingsId) {
    return { reportKey: exploreReportKey, settingsId: Number(exploreSettingsId) };
  }
  // Reached also if just one of the two props is set.
  const { exploreReportKey: reportKey, exploreSettingsId: settingsId } = Router.getParams();
  // Several reports can share the page and its address, so only the one whose own key equals the
  // named key is replaced.
  const isOwn = reportKey === new ReportKey(place).toString();
  return isOwn && settingsId ? { reportKey, settingsId: Number(settingsId) } : undefined;
}
