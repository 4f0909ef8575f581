/*
 * Wraps a component that is loaded on demand, with a spinner, a failure part and an error boundary
 * around it all.
 */
import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { ErrorBoundary } from '../../components/messages/ErrorBoundary';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { PartFailure } from '../../components/messages/PartFailure';
import { onDemand } from '../../core/react/onDemand';
import { loadPart } from '../../runtime/loaders/loadPart';
import '../../components/messages/texts';

/** Loads the code of a component when a page first renders it, since most pages never do. */
export function renderOnDemand<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  // Belongs to the call of renderOnDemand, not to a render, so make that call at module level.
  // Otherwise each render would create another component type and lose the state below it.
  const Piece = onDemand<Props>(
    () => loadPart(load()),
    () => <Spinner />,
    PartFailure,
  );
  return (props: Props) => (
    <ErrorBoundary
      renderError={() => <FailureNotice>{localize('core.unableToProcessRequest')}</FailureNotice>}
    >
      <Piece {...props} />
    </ErrorBoundary>
  );
}
