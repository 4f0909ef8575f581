/*
 * Wraps a lazily loaded component in a spinner for the wait and a failure notice for errors while
 * loading or rendering.
 */
import { localize } from '@tovu/i18n';
import { type ComponentType, lazy, Suspense } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { ErrorBoundary } from '../../components/messages/ErrorBoundary';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { loadPart } from '../../runtime/loaders/loadPart';
import '../../components/messages/texts';

/** A piece whose code is loaded once a host draws it. Most reports have none. */
export function drawOnDemand<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  // Created once per call, so call drawOnDemand outside of rendering: a new lazy type on each
  // render would remount the piece and lose its state.
  const Piece = lazy(async () => ({ default: await loadPart(load()) }));
  return (props: Props) => (
    <ErrorBoundary
      renderError={() => <FailureNotice>{localize('core.unableToProcessRequest')}</FailureNotice>}
    >
      <Suspense fallback={<Spinner />}>
        <Piece {...props} />
      </Suspense>
    </ErrorBoundary>
  );
}
