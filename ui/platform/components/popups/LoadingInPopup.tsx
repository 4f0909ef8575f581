import { Spinner } from '../display/Spinner';
import { FailureNotice } from '../messages/FailureNotice';

interface LoadingInPopupProps {
  /** Why loading the popup's content has failed. Empty while the content is loading. */
  reasons?: readonly string[];
  /** The title of the error, which says what couldn't be loaded. */
  title?: string;
  onTryAgain: () => unknown;
}

/** Shown in a popup until its content is loaded. */
export function LoadingInPopup({ reasons, title, onTryAgain }: LoadingInPopupProps) {
  if (!reasons?.length) return <Spinner />;
  return (
    <FailureNotice
      title={title}
      onTryAgain={({ currentTarget }) => {
        // The clicked button disappears, so the focus moves to the popup.
        currentTarget.closest<HTMLElement>('[role="dialog"]')?.focus();
        onTryAgain();
      }}
    >
      {reasons.join(' ')}
    </FailureNotice>
  );
}
