/*
 * Renders a button whose click imports `PreviewContent` and shows it in a popup. The import stands
 * inside the click handler, so rendering the button doesn't load the popup's code.
 */
import { localize } from '@tovu/i18n';
import { InlineButton } from '../../../components/buttons/InlineButton';
import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import '../texts';

/**
 * `label`, `ariaLabel` and `trackingId` stay with the button. The other fields are spread into
 * `PreviewContent`, so their names have to match its props.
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
export const ImageViewButton = ({
  label,
  ariaLabel,
  trackingId,
  ...preview
}: ImageViewButtonProps) => (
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
