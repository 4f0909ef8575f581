import { localize } from '@tovu/i18n';
import { useLayoutEffect } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { Spinner } from '../../components/display/Spinner';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { type PopupWidth, PopupWrapper } from '../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../components/popups/ViewPopupService';
import { explainFailure } from '../../core/http/explainFailure';
import type { AsyncState } from '../../core/react/hooks/useAsync';
import './texts';

interface LoadingPopupProps extends Pick<ShownInPopup, 'close'> {
  title: string;
  width?: PopupWidth;
  /** What it waits for. */
  loading: AsyncState<[], unknown>;
  failureTitle: string;
}

/** A popup whose content is still to come, or couldn't: with the reason, and another try. */
export function LoadingPopup({ title, width, loading, failureTitle, close }: LoadingPopupProps) {
  useLayoutEffect(() => passFocus, []);
  return (
    <PopupWrapper width={width} onClose={() => close?.()}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>
        <LoadingNotice {...{ loading, failureTitle }} />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={() => close?.()} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/** The loaded popup stands in a frame of its own. It has the focus when this one had it. */
function passFocus() {
  const frame = document.activeElement?.closest('[role="dialog"]');
  const popup = frame?.parentElement;
  queueMicrotask(() => {
    if (!frame?.isConnected) popup?.querySelector<HTMLElement>('[role="dialog"]')?.focus();
  });
}

/** Stands in place of what is still to come. */
export const LoadingNotice = ({
  loading,
  failureTitle,
}: Pick<LoadingPopupProps, 'loading' | 'failureTitle'>) =>
  loading.isLoading ? (
    <Spinner />
  ) : (
    <FailureNotice
      title={failureTitle}
      buttons={
        <StyledButton
          label={localize('actions.tryAgain')}
          onClick={({ currentTarget }) => {
            currentTarget.closest<HTMLElement>('[role="dialog"]')?.focus();
            loading.refresh().catch(() => {});
          }}
        />
      }
    >
      {explainFailure(loading.error).join(' ')}
    </FailureNotice>
  );
