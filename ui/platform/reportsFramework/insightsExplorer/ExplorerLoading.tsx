import { localize } from '@tovu/i18n';
import { ProgressBar } from '../../components/display/ProgressBar';
import { Spinner } from '../../components/display/Spinner';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { InlineMessages } from '../../components/messages/InlineMessages';
import { explainFailure } from '../../core/http/explainFailure';
import { fnum } from '../../core/numbers/userNumbers';
import type { ExploreHeader } from '../../orvantis/contract/explorerRecords';
import './texts';

interface ExplorerLoadingProps {
  progress: { loaded: number; total: number };
  failure?: unknown;
  onTryAgain: () => void;
}

/** Shown in place of the pivot explorer while its data is loading, or if that fails. */
export function ExplorerLoading({ progress, failure, onTryAgain }: ExplorerLoadingProps) {
  if (failure) {
    return (
      <FailureNotice title={localize('reports.notLoaded')} onTryAgain={onTryAgain}>
        {explainFailure(failure).join(' ')}
      </FailureNotice>
    );
  }
  const { loaded, total } = progress;
  return (
    <div className="c-insights-explorer__loading">
      {loaded > 0 && loaded < total ? (
        <ProgressBar
          progress={Math.round((loaded / total) * 100)}
          description={describeRows('reports.loadingData', progress)}
        />
      ) : (
        <Spinner />
      )}
    </div>
  );
}

/** Describes how many of all rows have loaded, with both numbers in the user's format. */
export const describeRows = (key: string, { loaded, total }: ExplorerLoadingProps['progress']) =>
  localize(key, { loaded: fnum(loaded, true, 0), total: fnum(total, true, 0) });

const MESSAGES = {
  ERROR: InlineMessages.Error,
  INFO: InlineMessages.Info,
  SUCCESS: InlineMessages.SuccessPersistent,
  WARN: InlineMessages.Warning,
};

/** Shown in place of the pivot explorer for a view without rows. The service may send the reason. */
export function NothingToExplore({ info }: ExploreHeader) {
  const { type = 'ERROR', label } = info?.message ?? {};
  const Message = MESSAGES[type] ?? InlineMessages.Error;
  return (
    <InlineMessages isIncludeMargin>
      <Message>{label || localize('reports.pivotContainerErrorMessage')}</Message>
    </InlineMessages>
  );
}
