import { localize } from '@tovu/i18n';
import type { Editor } from 'hugerte';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { followSelection } from '../editing/followSelection';
import { writeOnBehind } from '../links/writeOnBehind';
import type { TextEditorProps } from '../TextEditorProps';
import { toMarkup } from '../toMarkup';
import { InsertImagePopup } from './InsertImagePopup';
import {
  type EditorImage,
  findImagesById,
  findUsedImages,
  isImageElement,
  normalizeImageSize,
  readImageElement,
  toImageAttributes,
} from './imageMarkup';
import '../texts';

type ImageOptions = Pick<
  TextEditorProps,
  'imagesParams' | 'onTrackUploadedImages' | 'onDeleteUploadedImages'
>;

type ImageAttributes = Partial<Record<string, string | number>>;

/**
 * Adds the button for images, and keeps the size attributes of images consistent. `report` calls the editor's
 * `onChange` at once.
 */
export function initializeInsertImages(
  editor: Editor,
  getOptions: () => ImageOptions,
  report: () => void,
) {
  /** Changes some attributes of an image. Others stay as they are, such as its alignment. */
  const change = (image: Element, attributes: ImageAttributes) => {
    const { src } = attributes;
    editor.undoManager.transact(() => {
      editor.dom.setAttribs(image, { ...attributes, ...(src && { 'data-mce-src': src }) });
    });
    editor.nodeChanged();
  };

  const save = (image: EditorImage, selected?: Element) => {
    const attributes = toImageAttributes(image);
    // Inserts a new image if the selected one has disappeared while the popup was open.
    if (!selected?.isConnected) return editor.insertContent(toMarkup('img', attributes));
    // Changes the image and moves the caret in one undo step, so that redo restores its position.
    editor.undoManager.transact(() => {
      selected.removeAttribute('id');
      if (!image.id) selected.removeAttribute('data-id');
      change(selected, attributes);
      writeOnBehind(editor, selected);
    });
  };

  const remove = (id?: string | number) => {
    getOptions().onDeleteUploadedImages?.(id);
    if (id === undefined) return;
    editor.undoManager.transact(() => {
      for (const image of findImagesById(editor.getBody(), id)) {
        const block = image.parentElement;
        image.remove();
        // Adds a line break to a line that is empty now, since the user couldn't type there otherwise.
        if (block && editor.dom.isEmpty(block))
          editor.dom.setHTML(block, '<br data-mce-bogus="1">');
      }
    });
    report();
  };

  const openPopup = () => {
    const node = editor.selection.getNode();
    const selected = isImageElement(node) ? node : undefined;
    const body = editor.getBody();
    const { imagesParams, onTrackUploadedImages } = getOptions();
    ViewPopupService.showPopup({
      baseId: 'FilePickerCallback_popup',
      componentElement: (
        <InsertImagePopup
          data={selected && readImageElement(selected)}
          textSize={{ width: body.clientWidth, height: body.clientHeight }}
          imagesParams={imagesParams}
          usedImages={findUsedImages(body.innerHTML)}
          onTrackUploadedImages={onTrackUploadedImages}
          onSave={(image) => save(image, selected)}
          onDelete={remove}
        />
      ),
    });
  };

  editor.ui.registry.addToggleButton('insertImage', {
    icon: 'image',
    tooltip: localize('core.uploadImage.title'),
    onAction: openPopup,
    onSetup: (button) =>
      followSelection(editor, (element, parents) => {
        button.setActive(isImageElement(element));
        if (!isImageElement(element) || editor.mode.isReadOnly()) return;
        const next = normalizeImageSize(element, parents.at(-1) as Element | undefined);
        if (next) change(element, next);
      }),
  });
}
