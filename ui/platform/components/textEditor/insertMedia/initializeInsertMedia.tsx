import { localize } from '@tovu/i18n';
import type { Editor } from 'hugerte';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { followSelection } from '../editing/followSelection';
import { InsertMediaPopupContainer } from './InsertMediaPopupContainer';
import type { VideoEmbed } from './videoEmbeds';
import { findVideoContainer, readVideoFrame, toVideoMarkup } from './videoFrames';
import '../texts';

/** Adds the button for videos. `isVideoAllScreens` goes for all that it writes. */
export function initializeInsertMedia(editor: Editor, isVideoAllScreens = false) {
  const write = (embed: VideoEmbed) => editor.insertContent(toVideoMarkup(embed));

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
            if (container) editor.selection.select(container);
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
