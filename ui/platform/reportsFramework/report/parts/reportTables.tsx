import { Spinner } from '../../../components/display/Spinner';
import { LoadFailure } from '../../../components/messages/LoadFailure';
import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import '../../../components/messages/texts';

const Failure = ({ onRetry }: { onRetry: () => void }) => (
  <LoadFailure text="core.unableToProcessRequest" onTryAgain={onRetry} />
);

/** The report's table for wide pages. A page usually loads only this one or the one for phones. */
export const GridTable = onDemand(
  async () => {
    const part = await loadPart(import('../../reportTable/ScrollableGridDataTable'));
    return part.ScrollableGridDataTable;
  },
  () => <Spinner />,
  Failure,
);

/** The report's table for phones. */
export const NarrowTable = onDemand(
  async () => {
    const part = await loadPart(import('../../reportTable/OverflowDataTable'));
    return part.OverflowDataTable;
  },
  () => <Spinner />,
  Failure,
);
