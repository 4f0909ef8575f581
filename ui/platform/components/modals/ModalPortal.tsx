import { cloneElement, type ReactElement } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { usePortalLife } from '../popups/usePortalLife';
import { ModalDialog } from './ModalDialog';
import type { ModalButton, ModalOptions } from './modalTypes';
import { openModal, pickDialogProps } from './showModal';

export interface ModalPortalProps extends Omit<ModalOptions, 'componentElement'> {
  isOpened?: boolean;
  /** The dialog. It also receives options such as the title, unless its own props set them. */
  children: ReactElement<object>;
}

/** Shows its child as a dialog for as long as `isOpened` is set, and renders nothing in its own place. */
export function ModalPortal({ isOpened = false, children, ...options }: ModalPortalProps) {
  const { id, type, customFocusReturn, isInGlobalPanel } = options;
  const dialog = cloneElement(children, { ...pickDialogProps(options), ...children.props });
  const onClose = useEvent((button?: ModalButton) => options.onClose?.(button));
  const onEsc = useEvent(() => options.onEsc?.());
  usePortalLife({
    isOpened,
    content: dialog,
    id,
    open: (ownId) =>
      openModal({
        id: ownId,
        type,
        customFocusReturn,
        isInGlobalPanel,
        onClose,
        onEsc,
        componentElement: dialog,
      }),
  });
  return null;
}

/** Shows the standard dialog while `isOpened` is set. */
export const GenericModalPortal = (props: Omit<ModalPortalProps, 'children'>) => (
  <ModalPortal {...props}>
    <ModalDialog />
  </ModalPortal>
);
