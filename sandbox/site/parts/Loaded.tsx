import { localize } from '@tovu/i18n';
import { type ReactNode, useState } from 'react';
import { FailureNotice } from '../../../ui/platform/app/shell/views/FailureNotice';
import { StyledButton } from '../../../ui/platform/components/buttons/StyledButton';
import { useAsync } from '../../../ui/platform/core/react/hooks/commonHooks';
import { explainFailure } from '../data/siteService';
import './Loaded.css';
import '../../../ui/platform/app/shell/texts';
import './texts';

interface LoadedProps<Data> {
  /** Read once, when the part is first drawn. */
  load: () => Promise<Data>;
  /** How many lines the content will have, more or less. */
  lines?: number;
  children: (data: Data, change: (data: Data) => void) => ReactNode;
}

/** Keeps the room for what is on its way, and offers another try when it doesn't come. */
export function Loaded<Data>({ load, lines = 4, children }: LoadedProps<Data>) {
  const [read] = useState(() => load);
  const { data, error, isError, isLoading, refresh } = useAsync(read);
  const [changed, setChanged] = useState<Data>();
  const shown = changed ?? data;
  if (shown !== undefined) return children(shown, setChanged);
  if (!isError || isLoading) return <Skeleton lines={lines} />;
  return <LoadFailure error={error} onRetry={refresh} />;
}

interface LoadFailureProps {
  error: unknown;
  onRetry: () => unknown;
}

/** Stands in place of what didn't come. */
export const LoadFailure = ({ error, onRetry }: LoadFailureProps) => {
  const retry = async () => onRetry();
  return (
    <FailureNotice
      title={localize('site.notLoaded')}
      buttons={
        <StyledButton
          label={localize('actions.tryAgain')}
          onClick={() => retry().catch(console.error)}
        />
      }
    >
      {explainFailure(error).join(' ')}
    </FailureNotice>
  );
};

export const Skeleton = ({ lines }: { lines: number }) => (
  <div className="site-skeleton" role="status" aria-label={localize('core.loading')}>
    {Array.from({ length: lines }, (_, index) => (
      <div key={index} />
    ))}
  </div>
);
