import { localize } from '@tovu/i18n';
import { type ReactNode, useState } from 'react';
import { describeWayOn } from '../../../ui/platform/app/shell/followSession';
import { StyledButton } from '../../../ui/platform/components/buttons/StyledButton';
import { ErrorBoundary } from '../../../ui/platform/components/messages/ErrorBoundary';
import { FailureNotice } from '../../../ui/platform/components/messages/FailureNotice';
import { explainFailure } from '../../../ui/platform/core/http/explainFailure';
import { isAborted } from '../data/siteService';
import { Skeleton } from './Skeleton';
import { type Save, type Stored, useStored } from './useStored';
import '../../../ui/platform/app/shell/texts';
import './texts';
import '../../../ui/platform/components/messages/texts';

interface PartProps<Data> {
  /** Has the shape of what comes. */
  skeleton?: ReactNode;
  children: (data: Data, save: Save<Data>) => ReactNode;
}

interface LoadedProps<Data> extends PartProps<Data> {
  /** Read once, when the part is first drawn. */
  load: () => Promise<Data>;
}

export function Loaded<Data extends object>({ load, ...props }: LoadedProps<Data>) {
  const [read] = useState(() => load);
  return <Arriving {...props} stored={useStored(read)} />;
}

interface ArrivingProps<Data extends object> extends PartProps<Data> {
  stored: Stored<Data>;
}

/**
 * Keeps the room for what is on its way, and offers another try when it doesn't come or can't be drawn.
 * The rest of the page stays as it is.
 */
export function Arriving<Data extends object>({
  stored: { data, save, error, isError, isLoading, refresh },
  skeleton = <Skeleton />,
  children,
}: ArrivingProps<Data>) {
  const [attempt, setAttempt] = useState(0);
  const retry = async () => {
    await refresh();
    setAttempt(attempt + 1);
  };
  if (isError && !isLoading) return <LoadFailure error={error} onRetry={retry} />;
  if (!data) return skeleton;
  return (
    <ErrorBoundary key={attempt} renderError={() => <LoadFailure onRetry={retry} />}>
      {children(data, save)}
    </ErrorBoundary>
  );
}

interface LoadFailureProps {
  error?: unknown;
  onRetry: () => unknown;
}

/** Stands in place of what didn't come. */
export function LoadFailure({ error, onRetry }: LoadFailureProps) {
  const way = isAborted(error)
    ? describeWayOn()
    : {
        title: localize('core.notLoaded'),
        content: explainFailure(error).join(' '),
        label: localize('actions.tryAgain'),
        open: onRetry,
      };
  const goOn = async () => way.open();
  return (
    <FailureNotice
      title={way.title}
      buttons={<StyledButton label={way.label} onClick={() => goOn().catch(console.error)} />}
    >
      {way.content}
    </FailureNotice>
  );
}
