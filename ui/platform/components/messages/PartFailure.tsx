import { localize } from '@tovu/i18n';
import { FailureNotice } from './FailureNotice';
import './texts';

/** In place of a part of the page whose code didn't come. */
export const PartFailure = ({ onRetry }: { onRetry: () => void }) => (
  <FailureNotice onTryAgain={onRetry}>{localize('core.unableToProcessRequest')}</FailureNotice>
);
