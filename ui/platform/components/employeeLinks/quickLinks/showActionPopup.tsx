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

/** Opens a popup whose content may still be loading. If loading fails, the popup says so. */
export function showActionPopup(
  id: string | undefined,
  content: ReactElement | Promise<ReactElement>,
  title = localize('core.actions'),
) {
  const renderFrame = (body: ReactNode) => (
    <PopupWrapper width={POPUP_WIDTH.SMALL} onClose={() => ViewPopupService.close(id)}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>{body}</PopupWrapper.Body>
    </PopupWrapper>
  );
  const renderFailure = () =>
    renderFrame(<FailureNotice>{localize('core.actionNotLoaded')}</FailureNotice>);
  // Lets `ActionPopup` wait for content that is still loading.
  const loadContent = async () => content;
  const ActionPopup = (given: ShownInPopup & { ref?: Ref<unknown> }) => {
    const { data: loaded, isError } = useAsync(loadContent);
    if (isError) return renderFailure();
    const shown = content instanceof Promise ? loaded : content;
    if (!shown) return renderFrame(<Spinner />);
    return (
      <ErrorBoundary renderError={renderFailure}>
        {/* Content from a separately deployed part of the client may be a lazy component. */}
        <Suspense fallback={renderFrame(<Spinner />)}>
          {withInnerProps(shown, { ...given, ...Object(shown.props) })}
        </Suspense>
      </ErrorBoundary>
    );
  };
  ViewPopupService.showPopup({ id, componentElement: <ActionPopup /> });
}
