import { localize } from '@tovu/i18n';
import { FailureNotice } from '../../../components/messages/FailureNotice';
import './texts';

interface PanelFailureProps {
  /** Why the support panel couldn't load some content. By default, the message gives no reason. */
  reason?: string;
  onRetry: () => void;
}

/** Shown in place of content that the support panel couldn't load. */
export const PanelFailure = ({
  reason = localize('core.supportPanel.notLoaded'),
  onRetry,
}: PanelFailureProps) => <FailureNotice onTryAgain={onRetry}>{reason}</FailureNotice>;
