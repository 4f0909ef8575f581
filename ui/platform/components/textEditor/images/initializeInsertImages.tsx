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
 * Adds the button for images, and keeps the marks of their sizes right. `report` tells the owner of the
 * text at once.
 */
export function initializeInsertImages(
  editor: Editor,
  getOptions: () => ImageOptions,
  report: () => void,
) {
  /** Whatever else its writer has done to a selected image stays, such as its place beside the words. */
  const change = (image: Element, attributes: ImageAttributes) => {
    const { src } = attributes;
    editor.undoManager.transact(() => {
      editor.dom.setAttribs(image, { ...attributes, ...(src && { 'data-mce-src': src }) });
    });
    editor.nodeChanged();
  };

  const save = (image: EditorImage, selected?: Element) => {
    const attributes = toImageAttributes(image);
    // The text may have got another content from its owner meanwhile.
    if (!selected?.isConnected) return editor.insertContent(toMarkup('img', attributes));
    // Redo brings the caret back to where it is in the end.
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
        // Without one, the line couldn't be written in any more.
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
