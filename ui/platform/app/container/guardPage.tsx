import { localize } from '@tovu/i18n';
import { type ComponentType, useState } from 'react';
import { BUTTON_SIZE } from '../../components/buttons/buttonConstants';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ErrorBoundary } from '../../components/messages/ErrorBoundary';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { Page } from './landing/Page';
import './texts';
import '../../components/messages/texts';

/** Lets the user retry if a page fails to render, since the page can't be reloaded offline. */
export function guardPage<Props extends object>(Guarded: ComponentType<Props>) {
  return (props: Props) => {
    const [attempt, setAttempt] = useState(0);
    const retry = () => setAttempt((current) => current + 1);
    return (
      <ErrorBoundary key={attempt} renderError={() => <FailedPage onRetry={retry} />}>
        <Guarded {...props} />
      </ErrorBoundary>
    );
  };
}

const FailedPage = ({ onRetry }: { onRetry: () => void }) => (
  <Page>
    <FailureNotice
      buttons={
        <StyledButton
          primary
          size={BUTTON_SIZE.LARGE}
          label={localize('actions.tryAgain')}
          onClick={onRetry}
        />
      }
    >
      {localize('core.unableToProcessRequest')}
    </FailureNotice>
  </Page>
);
