import { localize } from '@tovu/i18n';
import { type ReactElement, type ReactNode, type Ref, Suspense } from 'react';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { Spinner } from '../../display/Spinner';
import { ErrorBoundary } from '../../messages/ErrorBoundary';
import { FailureNotice } from '../../messages/FailureNotice';
import { POPUP_WIDTH, PopupWrapper } from '../../popups/PopupWrapper';
import { type ShownInPopup, ViewPopupService } from '../../popups/ViewPopupService';
import { withInnerProps } from '../../popups/withInnerProps';
import '../texts';

/** Opens a popup whose content may still have to be loaded, or may not come. */
export function showActionPopup(
  id: string | undefined,
  content: ReactElement | Promise<ReactElement>,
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
  // What the popup stack gives is for the content: it decides about its closing.
  const loadContent = async () => content;
  const ActionPopup = (given: ShownInPopup & { ref?: Ref<unknown> }) => {
    const { data: loaded, isError } = useAsync(loadContent);
    if (isError) return drawFailure();
    const shown = content instanceof Promise ? loaded : content;
    if (!shown) return drawFrame(<Spinner />);
    return (
      <ErrorBoundary renderError={drawFailure}>
        {/* Modules may bring content that loads itself. */}
        <Suspense fallback={drawFrame(<Spinner />)}>
          {withInnerProps(shown, { ...given, ...Object(shown.props) })}
        </Suspense>
      </ErrorBoundary>
    );
  };
  ViewPopupService.showPopup({ id, componentElement: <ActionPopup /> });
}
