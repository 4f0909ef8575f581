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

/** Hands a page on, as a link or a QR code. */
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

/** For menus and other buttons: makes what opens the popup. */
const openSharePopup = (pages: readonly SharePage[]) => () =>
  ViewPopupService.showPopup({
    baseId: 'share',
    componentElement: <SharePopup pages={pages} />,
  });
ShareButton.openSharePopup = openSharePopup;
