import { localize } from '@tovu/i18n';
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { stackTraceLogger } from '../../core/errors/stackTraceLogger';
import { FailureNotice } from './FailureNotice';
import './texts';

interface ErrorBoundaryProps {
  children?: ReactNode;
  /** Renders what replaces the children after an error. By default, this is the standard notice. */
  renderError?: () => ReactNode;
  /** Called once an error in rendering the children has been reported. */
  onCatch?: () => void;
}

/**
 * Limits a rendering error to one part of the screen, and reports it. The part stays replaced until a new
 * boundary is mounted, such as with another page.
 */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  /** Reports the error to the service. React itself writes the error to the console. */
  override componentDidCatch(thrown: unknown, { componentStack }: ErrorInfo) {
    const error = thrown instanceof Error ? thrown : new Error(String(thrown));
    stackTraceLogger.log({
      error: `The component tree was corrupted: ${error.message}`,
      stack: `${componentStack}\n\n${error.stack}`,
      url: location.href,
    });
    this.props.onCatch?.();
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return this.props.renderError?.() || <ErrorNotice />;
  }
}

const ErrorNotice = () => (
  <FailureNotice className="c-error-boundary" title={localize('core.unableToProcessRequest')}>
    {localize('core.retryLimitExceededMessage')} {localize('core.contactSystemAdmin')}
  </FailureNotice>
);
