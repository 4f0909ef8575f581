/*
 * Shows as many attached files as the layout has room for, and leaves the rest to a popup that
 * lists all of them. The parent component owns the files: a removal is only reported through
 * `onDeleteFile`, and the display changes once new `files` arrive. The component itself stores
 * just whether the popup is open.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { Device } from '../../core/shell/Device';
import { IconButton } from '../buttons/IconButton';
import { CHAT_INPUT_TRACKING_IDS } from './chatInputConstants';
import { describeFile } from './chatInputUtils';
import { FileListPopup } from './FileListPopup';
import './texts';

interface AttachedFilesProps {
  files: readonly File[];
  isFullPageModeOn?: boolean;
  onDeleteFile?: (name: string, file: File) => void;
  /** Called when a file is removed, whose button disappears together with the focus. */
  returnFocus?: () => void;
}

/** The first of the selected files, and a button that shows all of them. */
export function AttachedFiles({
  files,
  isFullPageModeOn,
  onDeleteFile,
  returnFocus,
}: AttachedFilesProps) {
  const [isListOpen, setIsListOpen] = useState(false);
  // Must stay below the hook. The component remains mounted without files, so `isListOpen` keeps
  // its value until files are added again.
  if (!files.length) return null;
  const shownCount = isFullPageModeOn && !Device.mobile ? 3 : 1;
  // Five files with three shown give "+2". With fewer files than places the number is negative,
  // hence the check for more than 0 below.
  const hiddenCount = files.length - shownCount;
  return (
    <div className="c-chat-input__documents">
      {files.slice(0, shownCount).map((file, index) => (
        <div key={`${file.name}_${index}`} className="c-chat-input__document">
          <div className="c-chat-input__document-text">
            <div className="u-truncated" title={file.name}>
              {file.name}
            </div>
            <div className="c-chat-input__document-details">{describeFile(file)}</div>
          </div>
          <IconButton
            iconName="icon-clear-field"
            modifiers="m-small m-extra-small-icon"
            ariaLabel={localize('core.chatInput.removeFile', { name: file.name })}
            trackingId={CHAT_INPUT_TRACKING_IDS.ICON_DELETE}
            onClick={() => {
              // The file is passed along with its name, since two files can have the same name.
              onDeleteFile?.(file.name, file);
              returnFocus?.();
            }}
          />
        </div>
      ))}
      {hiddenCount > 0 && (
        <button
          type="button"
          className="c-chat-input__attached-doc-count"
          aria-label={localize('core.chatInput.moreFiles', [hiddenCount])}
          data-tracking-id={CHAT_INPUT_TRACKING_IDS.ICON_POPUP}
          onClick={() => setIsListOpen(true)}
        >
          +{hiddenCount}
        </button>
      )}
      <FileListPopup
        isOpen={isListOpen}
        files={files}
        onClose={() => setIsListOpen(false)}
        onDeleteFile={(name, file) => {
          onDeleteFile?.(name, file);
          // `files` still includes the removed file here, so a length of 1 means that none is
          // left. Without this, the popup would be open again as soon as the next file is
          // attached.
          if (files.length <= 1) setIsListOpen(false);
        }}
      />
    </div>
  );
}
