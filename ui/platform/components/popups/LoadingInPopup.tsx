import { Spinner } from '../display/Spinner';
import { FailureNotice } from '../messages/FailureNotice';

interface LoadingInPopupProps {
  /** Why it has failed; nothing while it is on its way. */
  reasons?: readonly string[];
  /** What didn't come. */
  title?: string;
  onTryAgain: () => unknown;
}

/** Stands where the content of a popup will be. */
export function LoadingInPopup({ reasons, title, onTryAgain }: LoadingInPopupProps) {
  if (!reasons?.length) return <Spinner />;
  return (
    <FailureNotice
      title={title}
      onTryAgain={({ currentTarget }) => {
        // The button goes, and the keyboard stays in the popup.
        currentTarget.closest<HTMLElement>('[role="dialog"]')?.focus();
        onTryAgain();
      }}
    >
      {reasons.join(' ')}
    </FailureNotice>
  );
}
