/*
 * Renders a picture and, if `previewLinkFlag` is exactly 1, a text button after it. A click on the
 * button loads `PreviewContent` and then hands it to `ViewPopupService`, so the popup's code isn't
 * requested before the first click. The button takes `src` and `navLink` from the props of the
 * picture, so both show the same image and lead to the same page.
 */
import { localize } from '@tovu/i18n';
import { InlineButton } from '../../../components/buttons/InlineButton';
import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { ImageContainer, type ImageContainerProps } from './ImageContainer';
import '../texts';

interface ImageViewProps extends Omit<ImageContainerProps, 'isZoomable'> {
  /** 1 adds a button that shows the picture in a popup. */
  previewLinkFlag?: number;
  /**
   * Goes to the popup button, not to the picture.
   */
  trackingId?: string;
  /**
   * The visible text of the button. An empty label counts as none, and the button then shows
   * `core.preview`.
   */
  label?: string;
  /**
   * If this is undefined, the button's accessible name is `label`, or `core.preview` if that is
   * empty, too.
   */
  buttonAriaLabel?: string;
  /** The title of the popup that shows the picture. */
  title?: string;
}

/** A picture among the values of a report. */
export const ImageView = ({
  previewLinkFlag,
  trackingId,
  label,
  buttonAriaLabel = label || localize('core.preview'),
  title,
  ...image
}: ImageViewProps) => (
  <>
    <ImageContainer {...image} />
    {previewLinkFlag === 1 && (
      <ImageViewButton
        imgLink={image.src}
        navLink={image.navLink}
        ariaLabel={buttonAriaLabel}
        trackingId={trackingId}
        label={label}
        title={title}
      />
    )}
  </>
);
ImageView.displayName = 'ImageView';

/**
 * The fields that `ImageViewButton` doesn't take out by name go to `PreviewContent` through the
 * rest object, so a field added here reaches the popup, too.
 */
interface ImageViewButtonProps {
  imgLink?: string;
  title?: string;
  navLink?: string;
  label?: string;
  ariaLabel?: string;
  trackingId?: string;
}

/** Shows a picture in a popup. */
const ImageViewButton = ({ label, ariaLabel, trackingId, ...preview }: ImageViewButtonProps) => (
  <InlineButton
    ariaLabel={ariaLabel}
    trackingId={trackingId}
    onClick={() =>
      openPart(import('./PreviewContent'), ({ PreviewContent }) =>
        ViewPopupService.showPopup({
          baseId: 'image-preview',
          componentElement: <PreviewContent {...preview} />,
        }),
      )
    }
  >
    {label || localize('core.preview')}
  </InlineButton>
);
ImageViewButton.displayName = 'ImageViewButton';
