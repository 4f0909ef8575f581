import { localize } from '@tovu/i18n';
import { type ReactElement, type ReactNode, Suspense } from 'react';
import { Spinner } from '../../display/Spinner';
import { ErrorBoundary } from '../../messages/ErrorBoundary';
import { FailureNotice } from '../../messages/FailureNotice';
import { POPUP_WIDTH, PopupWrapper } from '../../popups/PopupWrapper';
import { ViewPopupService } from '../../popups/ViewPopupService';
import '../texts';

/** Opens a popup whose content may still have to be loaded, or may not come. */
export function showActionPopup(
  id: string | undefined,
  content: ReactElement,
  title = localize('core.actions'),
) {
  const drawFrame = (body: ReactNode) => (
    <PopupWrapper width={POPUP_WIDTH.SMALL} onClose={() => ViewPopupService.close(id)}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>{body}</PopupWrapper.Body>
    </PopupWrapper>
  );
  const drawFailure = () =>
    drawFrame(<FailureNotice>{localize('core.actionNotLoaded')}</FailureNotice>);
  ViewPopupService.showPopup({
    id,
    componentElement: (
      <ErrorBoundary renderError={drawFailure}>
        <Suspense fallback={drawFrame(<Spinner />)}>{content}</Suspense>
      </ErrorBoundary>
    ),
  });
}
