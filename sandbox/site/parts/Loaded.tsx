import { localize } from '@tovu/i18n';
import { type ReactNode, useState } from 'react';
import { StyledButton } from '../../../ui/platform/components/buttons/StyledButton';
import { FailureNotice } from '../../../ui/platform/components/messages/FailureNotice';
import { useAsync } from '../../../ui/platform/core/react/hooks/commonHooks';
import type { AsyncState } from '../../../ui/platform/core/react/hooks/useAsync';
import { explainFailure } from '../data/siteService';
import { Skeleton } from './Skeleton';
import '../../../ui/platform/app/shell/texts';
import './texts';

interface LoadedProps<Data> {
  /** Read once, when the part is first drawn. */
  load: () => Promise<Data>;
  /** Has the shape of what comes. */
  skeleton?: ReactNode;
  children: (data: Data) => ReactNode;
}

export function Loaded<Data>({ load, ...props }: LoadedProps<Data>) {
  const [read] = useState(() => load);
  return <Arriving {...props} answer={useAsync(read)} />;
}

interface ArrivingProps<Data> extends Omit<LoadedProps<Data>, 'load'> {
  answer: AsyncState<[], Data>;
}

/** Keeps the room for what is on its way, and offers another try when it doesn't come. */
export function Arriving<Data>({ answer, skeleton = <Skeleton />, children }: ArrivingProps<Data>) {
  const { data, error, isError, isLoading, refresh } = answer;
  if (data !== undefined) return children(data);
  return isError && !isLoading ? <LoadFailure error={error} onRetry={refresh} /> : skeleton;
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
