import { localize } from '@tovu/i18n';
import { IconButton } from '../buttons/IconButton';
import { ViewPopupService } from '../popups/ViewPopupService';
import { SharePopup } from './SharePopup';
import type { SharePage } from './shareConstants';
import './texts';

interface ShareButtonProps {
  pages: readonly SharePage[];
  buttonTitle?: string;
}

/** A button that opens a popup in which the user shares a page as a link or a QR code. */
export const ShareButton = ({
  pages,
  buttonTitle = localize('core.share.sharePage'),
}: ShareButtonProps) => (
  <IconButton
    iconName="icon-share"
    title={buttonTitle}
    ariaLabel={buttonTitle}
    onClick={openSharePopup(pages)}
  />
);

/** Returns a click handler that opens the popup for sharing pages, for menus and other buttons. */
const openSharePopup = (pages: readonly SharePage[]) => () =>
  ViewPopupService.showPopup({
    baseId: 'share',
    componentElement: <SharePopup pages={pages} />,
  });
ShareButton.openSharePopup = openSharePopup;
