import { localize } from '@tovu/i18n';
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { stackTraceLogger } from '../../core/errors/stackTraceLogger';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { Icon } from '../icons/Icon';
import './ErrorBoundary.css';
import './texts';

interface ErrorBoundaryProps {
  children?: ReactNode;
  /** What to show after a failure; nothing leaves the standard notice. */
  renderError?: () => ReactNode;
  /** Called once the failure has been reported. */
  onCatch?: () => void;
}

/**
 * Keeps a failure to draw inside one part of the screen and reports it. What has failed stays
 * replaced until a new boundary is made, such as with another page.
 */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  /** React itself writes the error to the console. */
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
  <div className={classNames('c-error-boundary', useBackgroundModifiers())} role="alert">
    <Icon icon="icon-error" className="c-error-boundary__icon mb-3" />
    <p className="c-error-boundary__title u-medium-font mb-4">
      {localize('core.unableToProcessRequest')}
      <br /> {localize('core.retryLimitExceededMessage')}
    </p>
    <p>{localize('core.contactSystemAdmin')}</p>
  </div>
);
