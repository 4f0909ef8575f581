import { cloneElement, type ReactElement } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { usePortalLife } from '../popups/usePortalLife';
import { ViewPopupService } from '../popups/ViewPopupService';
import { ModalDialog } from './ModalDialog';
import { DEFAULT_MODAL_ID, type ModalButton, type ModalOptions } from './modalTypes';
import { pickDialogProps, showModal, updateModal } from './showModal';

export interface ModalPortalProps extends Omit<ModalOptions, 'componentElement'> {
  isOpened?: boolean;
  /** The dialog. It gets the options too, and its own props count before them. */
  children: ReactElement<object>;
}

/** Shows its child as a dialog for as long as `isOpened` is set, and draws nothing in its own place. */
export function ModalPortal({ isOpened = false, children, ...options }: ModalPortalProps) {
  const { id = DEFAULT_MODAL_ID, type, customFocusReturn, isInGlobalPanel } = options;
  const dialog = cloneElement(children, { ...pickDialogProps(options), ...children.props });
  const onClose = useEvent((button?: ModalButton) => options.onClose?.(button));
  const onEsc = useEvent(() => options.onEsc?.());
  usePortalLife(isOpened, {
    open: () =>
      showModal({
        id,
        type,
        customFocusReturn,
        isInGlobalPanel,
        onClose,
        onEsc,
        componentElement: dialog,
      }),
    update: () => updateModal({ id, content: dialog }),
    close: () => ViewPopupService.close(id),
  });
  return null;
}

/** The same with the standard dialog. */
export const GenericModalPortal = (props: Omit<ModalPortalProps, 'children'>) => (
  <ModalPortal {...props}>
    <ModalDialog />
  </ModalPortal>
);
