import { type ComponentType, useId } from 'react';
import { getComponentDisplayName } from '../../../core/react/getComponentDisplayName';
import { PopupPortal } from '../../popups/PopupPortal';

interface PortalProps {
  /** The beginning of the popup's id. */
  popupPortalId?: string;
  isOpened?: boolean;
  onClose?: () => void;
}

/** Wraps a popup, so that it is open as long as its prop `isOpened` is true. */
export function withLookupPopupPortal() {
  return <Props extends object>(Popup: ComponentType<Props>) => {
    type OwnProps = Omit<Props, 'close' | keyof PortalProps> & PortalProps;
    // The types don't require `close` here, since `PopupPortal` adds this prop.
    const Content = Popup as ComponentType<object>;
    function OpenedPopup({
      popupPortalId = 'lookupPopupPortal',
      isOpened = false,
      onClose,
      ...props
    }: OwnProps) {
      // Unique, since the report in the popup may contain lookups of its own.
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
