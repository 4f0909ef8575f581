import { localize } from '@tovu/i18n';
import { useLayoutEffect } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { LoadingInPopup } from '../../components/popups/LoadingInPopup';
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
        <LoadingInPopup
          reasons={loading.isLoading ? undefined : explainFailure(loading.error)}
          title={failureTitle}
          onTryAgain={() => loading.refresh().catch(() => {})}
        />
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
