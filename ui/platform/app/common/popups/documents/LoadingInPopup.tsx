import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { Spinner } from '../../../../components/display/Spinner';
import { FailureNotice } from '../../../../components/messages/FailureNotice';
import './texts';

interface LoadingInPopupProps {
  /** Why it has failed; nothing while it is on its way. */
  reasons?: readonly string[];
  /** What didn't come. */
  title: string;
  onRetry: () => void;
}

/** Stands where the content of a popup will be. */
export function LoadingInPopup({ reasons, title, onRetry }: LoadingInPopupProps) {
  if (!reasons) return <Spinner />;
  const button = <StyledButton label={localize('actions.tryAgain')} onClick={onRetry} />;
  return (
    <FailureNotice title={title} buttons={button}>
      {reasons.join(' ')}
    </FailureNotice>
  );
}
