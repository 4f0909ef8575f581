import { localize } from '@tovu/i18n';
import { FailureNotice } from './FailureNotice';
import './texts';

/** Replaces a part of the page whose code couldn't be loaded. */
export const PartFailure = ({ onRetry }: { onRetry: () => void }) => (
  <FailureNotice onTryAgain={onRetry}>{localize('core.unableToProcessRequest')}</FailureNotice>
);
