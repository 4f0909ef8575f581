/*
 * Shows the selected files in a popup, each with its details and a button to remove it. The popup
 * changes nothing itself: `FileList` reports the file to `onDeleteFile`, and the entry disappears
 * when the owner passes new `files`. After that the list makes sure that the keyboard focus isn't
 * lost.
 */
import { localize } from '@tovu/i18n';
import { useLayoutEffect, useRef } from 'react';
import { IconButton } from '../buttons/IconButton';
import { PopupPortal } from '../popups/PopupPortal';
import { POPUP_WIDTH, PopupWrapper } from '../popups/PopupWrapper';
import { CHAT_INPUT_TRACKING_IDS } from './chatInputConstants';
import { describeFile } from './chatInputUtils';
import './FileListPopup.css';
import './texts';

interface FileListPopupProps {
  isOpen: boolean;
  onClose: () => void;
  files: readonly File[];
  onDeleteFile: (name: string, file: File) => void;
}

/** A popup that lists all selected files. */
export const FileListPopup = ({ isOpen, onClose, ...props }: FileListPopupProps) => (
  <PopupPortal isOpened={isOpen} onClose={onClose}>
    <PopupWrapper width={POPUP_WIDTH.SMALL} onClose={onClose}>
      <PopupWrapper.Header title={localize('core.attachedFiles')} />
      <PopupWrapper.Body>
        <FileList {...props} />
      </PopupWrapper.Body>
    </PopupWrapper>
  </PopupPortal>
);

/**
 * The keys contain the index, so files of the same name can stand side by side. It also means that
 * removing the first file renames the keys behind it, "b.pdf_1" to "b.pdf_0", and React builds
 * those entries anew.
 */
function FileList({ files, onDeleteFile }: Pick<FileListPopupProps, 'files' | 'onDeleteFile'>) {
  const list = useRef<HTMLUListElement>(null);
  // The focused button may have been removed together with its file.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each change of the files.
  useLayoutEffect(() => {
    // The browser falls back to the body when the focused element is removed. Focus that is
    // anywhere else is left there, and an empty list has no button to take it.
    if (document.activeElement === document.body) list.current?.querySelector('button')?.focus();
  }, [files]);
  return (
    <ul ref={list} className="c-file-list">
      {files.map((file, index) => (
        <li key={`${file.name}_${index}`} className="c-file-list__item">
          <div className="c-file-list__text">
            <div className="u-truncated" title={file.name}>
              {file.name}
            </div>
            <div className="c-file-list__details">{describeFile(file)}</div>
          </div>
          <IconButton
            iconName="icon-delete"
            modifiers="m-small-icon"
            title={localize('core.remove')}
            ariaLabel={localize('core.chatInput.removeFile', { name: file.name })}
            trackingId={CHAT_INPUT_TRACKING_IDS.ICON_POPUP_DELETE}
            onClick={() => onDeleteFile(file.name, file)}
          />
        </li>
      ))}
    </ul>
  );
}
