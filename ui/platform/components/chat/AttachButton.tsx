/*
 * Combines a hidden file input with a visible icon button. A click on the button is forwarded to
 * the input, which opens the dialog, and the chosen files then go to `onFileChange` as an array.
 */
import { localize } from '@tovu/i18n';
import { useRef } from 'react';
import { IconButton } from '../buttons/IconButton';
import { type AttachmentProps, CHAT_INPUT_TRACKING_IDS } from './chatInputConstants';
import './texts';

interface AttachButtonProps {
  attachmentProps: AttachmentProps;
  /**
   * Applies to the visible button, while the flag of the same name in `attachmentProps` disables
   * the input.
   */
  isDisabled: boolean;
}

/** Opens the browser's dialog for choosing files. */
export function AttachButton({
  attachmentProps: { fileType, isAllowMultipleFilesUpload, isDisabled: isOff, onFileChange },
  isDisabled,
}: AttachButtonProps) {
  const chooser = useRef<HTMLInputElement>(null);
  const name = isAllowMultipleFilesUpload
    ? localize('core.uploadDocuments')
    : localize('core.UPLOAD_DOCUMENT');
  return (
    <>
      <input
        ref={chooser}
        className="c-chat-input__attachment"
        type="file"
        hidden
        aria-label={name}
        accept={fileType}
        multiple={isAllowMultipleFilesUpload}
        disabled={isOff}
        onChange={({ target }) => {
          // Copies the files before the input is reset, because the reset also empties the input's
          // own list.
          const files = [...(target.files ?? [])];
          // With nothing chosen, the parent component isn't notified.
          if (!files.length) return;
          // Allows the user to choose the same file again.
          target.value = '';
          onFileChange?.(files);
        }}
      />
      <IconButton
        iconName="icon-clip"
        modifiers="m-monochrome-low"
        title={name}
        ariaLabel={name}
        isDisabled={isDisabled}
        trackingId={CHAT_INPUT_TRACKING_IDS.ICON_UPLOAD}
        onClick={() => chooser.current?.click()}
      />
    </>
  );
}
