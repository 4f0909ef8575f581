/*
 * Shows the quick links of one employee in a popup, whose `onClose` closes it by the same id under
 * which it was opened.
 */
import { ViewPopupService } from '../../popups/ViewPopupService';
import {
  QuickLinksPopupContainer,
  type QuickLinksPopupContainerProps,
} from './QuickLinksPopupContainer';

const POPUP_ID = 'QUICK_LINKS_POPUP';

export function openQuickLinks(props: Omit<QuickLinksPopupContainerProps, 'service' | 'onClose'>) {
  const onClose = () => ViewPopupService.close(POPUP_ID);
  ViewPopupService.showPopup({
    id: POPUP_ID,
    componentElement: <QuickLinksPopupContainer {...props} onClose={onClose} />,
  });
}
