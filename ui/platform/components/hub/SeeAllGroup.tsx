import { localize } from '@tovu/i18n';
import { joinLabel } from '../../core/text/punctuation';
import { Button2 } from '../buttons/Button2';
import { IconLink } from '../links/IconLink';
import { PopupPortal } from '../popups/PopupPortal';
import { PopupWrapper } from '../popups/PopupWrapper';
import { POPUP_CLOSE_REASON } from '../popups/stack/popupConstants';
import { HubSection } from './HubSection';
import type { HubGroup, HubLinkOptions } from './hubRecords';
import './SeeAllGroup.css';
import './texts';

interface SeeAllGroupProps {
  group: HubGroup;
  linkOptions: HubLinkOptions;
  /** Whether the group of links opens in a popup, as on narrow pages. */
  isPopup: boolean;
  popupTitle?: string;
  columnCount: number;
  onClose: () => void;
}

/** All links of one group on a page of links, which shows only the first links of each group. */
export function SeeAllGroup({ isPopup, popupTitle, columnCount, ...props }: SeeAllGroupProps) {
  const { group, linkOptions, onClose } = props;
  if (isPopup) return <SeeAllCategoryPopup popupTitle={popupTitle} {...props} />;
  return (
    <div className="c-see-all-category">
      <div className="c-see-all-category__back-to-link">
        <IconLink
          mode={IconLink.MODES.INLINE}
          iconClasses="icon-back m-small"
          onClick={(event) => {
            event.preventDefault();
            onClose();
          }}
        >
          {localize('reports.reportHub.backToAllCategories')}
        </IconLink>
      </div>
      <HubSection group={group} linkOptions={linkOptions} columnCount={columnCount} />
    </div>
  );
}

const SeeAllCategoryPopup = ({
  group,
  linkOptions,
  popupTitle,
  onClose,
}: Omit<SeeAllGroupProps, 'isPopup' | 'columnCount'>) => (
  <PopupPortal
    id="c-see-all-category-popup"
    isOpened
    // Closes the group of links only if the user closes its popup. If the window becomes wider, the popup
    // unmounts, and the page itself shows the group.
    onAfterClose={({ closeReason }) => closeReason !== POPUP_CLOSE_REASON.DEFAULT && onClose()}
  >
    <PopupWrapper width={PopupWrapper.WIDTH.NORMAL} onClose={onClose}>
      <PopupWrapper.Header title={joinLabel(popupTitle, group.label)} />
      <PopupWrapper.Body>
        <HubSection group={group} linkOptions={linkOptions} isHeaderHidden isMobile />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <Button2 title={localize('actions.close')} onClick={onClose}>
          {localize('actions.close')}
        </Button2>
      </PopupWrapper.Footer>
    </PopupWrapper>
  </PopupPortal>
);
