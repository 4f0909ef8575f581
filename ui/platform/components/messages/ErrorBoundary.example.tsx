/*
 * Shows `ErrorBoundary` around a part that always throws, with the standard notice and with its
 * owner's words.
 */
import { ErrorBoundary } from './ErrorBoundary';

function Broken(): never {
  throw new Error('An example of a part that fails');
}

export const StandardNotice = () => (
  <ErrorBoundary>
    <Broken />
  </ErrorBoundary>
);

export const NoticeOfItsOwner = () => (
  <ErrorBoundary renderError={() => 'This answer can’t be shown.'}>
    <Broken />
  </ErrorBoundary>
);
