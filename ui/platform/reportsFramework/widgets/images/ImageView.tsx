import { localize } from '@tovu/i18n';
import { ImageContainer, type ImageContainerProps } from './ImageContainer';
import { ImageViewButton } from './ImageViewButton';
import '../texts';

interface ImageViewProps extends Omit<ImageContainerProps, 'isZoomable'> {
  /** 1 adds a button that shows the picture in a popup. */
  previewLinkFlag?: number;
  trackingId?: string;
  label?: string;
  buttonAriaLabel?: string;
  /** Of the popup. */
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
