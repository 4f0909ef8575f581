/*
 * Shows one picture in a wide popup, with a spinner while it loads and a message if there is none
 * or it fails. `PreviewContent` keeps the load state, which the callbacks of `ImageContainer` move
 * on, and `PreviewPopUp` draws the frame around it. The footer depends on the same state: it
 * appears once loading is over, and only with a `downloadLink`.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { NoData } from '../../../components/display/NoData';
import { Spinner } from '../../../components/display/Spinner';
import { POPUP_WIDTH, PopupWrapper } from '../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../components/popups/ViewPopupService';
import { SystemBrowser } from '../../../core/navigation/SystemBrowser';
import { ImageContainer } from './ImageContainer';
import '../texts';
import './PreviewContent.css';

interface PreviewContentProps extends ShownInPopup {
  /**
   * If it is missing or empty, the popup shows the message without a button to try again.
   */
  imgLink?: string;
  title?: string;
  /** The page of the client to which a click on the picture leads. */
  navLink?: string;
  /** The address of the document that the picture shows. If it is set, the popup has a download button. */
  downloadLink?: string;
  /**
   * Called before `close`, whether the user leaves through the frame or through the footer's
   * cancel button.
   */
  onExit?: () => void;
}

/** A popup with a picture. */
export function PreviewContent({
  imgLink,
  title = '',
  navLink,
  downloadLink,
  onExit,
  close,
}: PreviewContentProps) {
  // Stays 'loading' if there is no picture, since no callback comes then.
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  // Without the check of `imgLink`, a popup with just a `downloadLink` would show the spinner
  // forever and never its download button.
  const isLoading = Boolean(imgLink) && state === 'loading';
  const exit = () => {
    onExit?.();
    close?.();
  };
  // The picture is mounted while it loads, because its own callbacks end the loading. A failure
  // unmounts it, so "try again" mounts a new `ImageContainer` with the same address.
  return (
    <PreviewPopUp title={title} isLoading={isLoading} downloadLink={downloadLink} onExit={exit}>
      {isLoading && <Spinner />}
      {imgLink && state !== 'failed' && (
        <ImageContainer
          src={imgLink}
          imageAlt={title || localize('core.preview')}
          navLink={navLink}
          isZoomable
          onLoad={() => setState('loaded')}
          onError={() => setState('failed')}
        />
      )}
      {(!imgLink || state === 'failed') && (
        <div className="data">
          <NoData message={localize('core.noDataToDisplay')} />
          {imgLink && (
            <StyledButton
              label={localize('actions.tryAgain')}
              onClick={() => setState('loading')}
            />
          )}
        </div>
      )}
    </PreviewPopUp>
  );
}
PreviewContent.displayName = 'PreviewContent';

interface PreviewPopUpProps {
  title: string;
  isLoading: boolean;
  downloadLink?: string;
  onExit: () => void;
  children: ReactNode;
}

/**
 * An empty title falls back to `core.preview`. The download button opens the document but leaves
 * the popup open.
 */
const PreviewPopUp = ({ title, isLoading, downloadLink, onExit, children }: PreviewPopUpProps) => (
  <PopupWrapper width={POPUP_WIDTH.WIDE} onClose={onExit}>
    <PopupWrapper.Header title={title || localize('core.preview')} />
    <PopupWrapper.Body noPaddings>
      <div className="preview-image-popup">{children}</div>
    </PopupWrapper.Body>
    {!isLoading && downloadLink && (
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={onExit} />
        <StyledButton
          primary
          label={localize('core.downloadPdf')}
          onClick={() => SystemBrowser.open(downloadLink)}
        />
      </PopupWrapper.Footer>
    )}
  </PopupWrapper>
);
PreviewPopUp.displayName = 'PreviewPopUp';
