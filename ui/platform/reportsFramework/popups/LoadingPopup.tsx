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
  loading: AsyncState<[], unknown>;
  failureTitle: string;
}

/** Shown while a popup's content loads. If loading fails, it shows the reason and a retry button. */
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

/** Moves the focus from the loading popup to the popup that replaces it, once the content is loaded. */
function passFocus() {
  const frame = document.activeElement?.closest('[role="dialog"]');
  const popup = frame?.parentElement;
  queueMicrotask(() => {
    if (!frame?.isConnected) popup?.querySelector<HTMLElement>('[role="dialog"]')?.focus();
  });
}
