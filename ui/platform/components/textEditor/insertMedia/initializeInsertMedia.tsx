/*
 * Puts a toggle button on the editor that opens a popup to insert a video or replace the selected
 * one. The video is looked up when the button is pressed, and both ways of saving end in the same
 * write step, which leaves the caret below the video.
 */
import { localize } from '@tovu/i18n';
import type { Editor } from 'hugerte';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { followSelection } from '../editing/followSelection';
import { InsertMediaPopupContainer } from './InsertMediaPopupContainer';
import type { VideoEmbed } from './videoEmbeds';
import { findVideoContainer, readVideoFrame, toVideoMarkup } from './videoFrames';
import '../texts';

/** Moves the caret to the line below a video, since a selected video can't be typed over. */
function writeOnBehind(editor: Editor, container: Element) {
  let next = container.nextElementSibling;
  // Another video directly below can't take the caret either, so an empty paragraph goes between
  // the two. Its bogus break gives the caret a place and is dropped from the saved content.
  if (!next || findVideoContainer(next)) {
    next = editor.dom.create('p', {}, '<br data-mce-bogus="1">');
    container.after(next);
  }
  editor.selection.setCursorLocation(next, 0);
}

/** Adds the button for videos. With `isVideoAllScreens`, new videos are always as wide as the text. */
export function initializeInsertMedia(editor: Editor, isVideoAllScreens = false) {
  const write = (embed: VideoEmbed) =>
    editor.undoManager.transact(() => {
      editor.insertContent(toVideoMarkup(embed));
      const container = findVideoContainer(editor.selection.getNode());
      if (container) writeOnBehind(editor, container);
    });

  const openPopup = () => {
    const container = findVideoContainer(editor.selection.getNode());
    ViewPopupService.showPopup({
      baseId: 'INSERT_MEDIA_POPUP_ID',
      componentElement: (
        <InsertMediaPopupContainer
          data={container ? readVideoFrame(container, isVideoAllScreens) : undefined}
          isVideoAllScreens={isVideoAllScreens}
          onSave={write}
          onReplace={(embed) => {
            // Selecting the old video makes the insertion overwrite it. If it has left the
            // document while the popup was open, the new one goes to the current selection.
            if (container?.isConnected) editor.selection.select(container);
            write(embed);
          }}
        />
      ),
    });
  };

  editor.ui.registry.addToggleButton('insertMedia', {
    icon: 'embed',
    tooltip: localize('core.insertMedia.title'),
    onAction: openPopup,
    onSetup: (button) =>
      followSelection(editor, (element) => button.setActive(Boolean(findVideoContainer(element)))),
  });
}
