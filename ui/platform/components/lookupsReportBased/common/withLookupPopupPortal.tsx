import { type ComponentType, useId } from 'react';
import { getComponentDisplayName } from '../../../core/react/getComponentDisplayName';
import { PopupPortal } from '../../popups/PopupPortal';

interface PortalProps {
  /** The beginning of the popup's id. */
  popupPortalId?: string;
  isOpened?: boolean;
  onClose?: () => void;
}

/** Opens a popup for as long as its owner wants. */
export function withLookupPopupPortal() {
  return <Props extends object>(Popup: ComponentType<Props>) => {
    type OwnProps = Omit<Props, 'close' | keyof PortalProps> & PortalProps;
    // The portal brings what closes the popup.
    const Content = Popup as ComponentType<object>;
    function OpenedPopup({
      popupPortalId = 'lookupPopupPortal',
      isOpened = false,
      onClose,
      ...props
    }: OwnProps) {
      // The report in it may have lookups of its own.
      const id = popupPortalId + useId();
      return (
        <PopupPortal id={id} isOpened={isOpened} onClose={onClose}>
          <Content {...props} />
        </PopupPortal>
      );
    }
    OpenedPopup.displayName = `withLookupPopupPortal(${getComponentDisplayName(Popup)})`;
    return OpenedPopup;
  };
}
