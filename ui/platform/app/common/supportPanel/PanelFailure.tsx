import { localize } from '@tovu/i18n';
import { FailureNotice } from '../../../components/messages/FailureNotice';
import './texts';

interface PanelFailureProps {
  /** What happened, when more is known than that nothing came. */
  reason?: string;
  onRetry: () => void;
}

/** Stands in place of what the panel couldn't load. */
export const PanelFailure = ({
  reason = localize('core.supportPanel.notLoaded'),
  onRetry,
}: PanelFailureProps) => <FailureNotice onTryAgain={onRetry}>{reason}</FailureNotice>;
