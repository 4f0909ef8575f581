/*
 * Loads a report's view and hands it to `ReportRows`. A spinner stands there meanwhile, and after
 * a failure a notice with a button that loads again.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../components/buttons/StyledButton';
import { Spinner } from '../../components/display/Spinner';
import type { ReportBasedLookupEntryProps } from '../../components/lookupsReportBased/common/reportContract';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { explainFailure } from '../../core/http/explainFailure';
import { useAsync, useEvent } from '../../core/react/hooks/commonHooks';
import { ReportRows } from './ReportRows';
import { getReportKey, ReportRequests } from './reportRequests';
import './texts';

/** A report to choose from: its view's columns, searched, sorted and turned page by page. */
export default function SmallReport(props: ReportBasedLookupEntryProps) {
  const { reportURI, reportSubId } = props;
  const subId = typeof reportSubId === 'function' ? reportSubId() : reportSubId;
  const reportKey = getReportKey(reportURI, subId);
  // The key makes React mount everything anew for another report or sub id, so that no view,
  // search or page of the former one remains.
  return <LoadedReport key={reportKey} {...props} reportKey={reportKey} />;
}

function LoadedReport({
  reportKey,
  ...props
}: ReportBasedLookupEntryProps & { reportKey: string }) {
  const load = useEvent(() => ReportRequests.loadView(reportKey, props));
  const { data: view, error, isLoading, refresh } = useAsync(load);
  if (isLoading) return <Spinner />;
  if (view) return <ReportRows {...props} {...{ reportKey, view }} />;
  // Reached only without a view. The words come from `error`, so the button drops a rejection of
  // `refresh`, which would otherwise go unhandled.
  return (
    <FailureNotice
      buttons={
        <StyledButton
          label={localize('actions.tryAgain')}
          onClick={() => void refresh().catch(() => {})}
        />
      }
    >
      {explainFailure(error).join(' ')}
    </FailureNotice>
  );
}
