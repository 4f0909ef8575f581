/*
 * Renders a popover with one button for the camera and one for the device's files. The owner holds
 * the open state and decides through `onCamera` whether the camera is offered; the button for
 * files is there in either case.
 */
import { localize } from '@tovu/i18n';
import type { RefObject } from 'react';
import { Button } from '../buttons/Button';
import { ActionsList } from '../popovers/menus/ActionsList';
import { SimplePopover } from '../popovers/panel/SimplePopover';
import './texts';

interface FileSourceMenuProps {
  /**
   * The element around the chooser. The popover is placed at the `.file-input` inside it.
   */
  anchor: RefObject<HTMLElement | null>;
  isOpen: boolean;
  onClose: () => void;
  /** Missing if the app may not use the camera. */
  onCamera?: () => void;
  onFiles: () => void;
}

/** A menu for choosing between the camera and the device's files. */
export const FileSourceMenu = ({
  anchor,
  isOpen,
  onClose,
  onCamera,
  onFiles,
}: FileSourceMenuProps) => (
  <SimplePopover
    isOpen={isOpen}
    onClose={onClose}
    relativeTo={anchor.current?.querySelector('.file-input')}
    label={localize('core.uploadFile')}
    isNotchHidden
  >
    <ActionsList ariaLabel={localize('core.uploadFile')}>
      {onCamera && (
        <Button label={localize('core.camera')} iconClasses="icon-camera" onClick={onCamera} />
      )}
      <Button label={localize('core.fileBrowser')} iconClasses="icon-document" onClick={onFiles} />
    </ActionsList>
  </SimplePopover>
);
