import { localize } from '@tovu/i18n';
import type { Editor, RawEditorOptions } from 'hugerte';
import { EDITOR_NOTIFICATION_TYPE } from '../editing/editorToolbars';
import { NAV_ITEM_ID } from '../reading/letterLinks';
import { buildWordLists } from './buildWordLists';
import { normalizeBorderlessTables } from './normalizeBorderlessTables';
import { filterPastedStyles } from './pastedStyles';
import '../texts';

/** What the editor library passes: a fragment, and whether it was copied from the same text. */
interface PastedContent {
  node: HTMLElement;
  internal?: boolean;
}

export function removeListItemStyles(fragment: ParentNode) {
  for (const item of fragment.querySelectorAll('li')) {
    item.removeAttribute('style');
    item.removeAttribute('data-mce-style');
  }
}

/** Word processors add comments with data of their own. */
function removeComments(fragment: Node) {
  const walker = fragment.ownerDocument?.createTreeWalker(fragment, NodeFilter.SHOW_COMMENT);
  const comments: Comment[] = [];
  while (walker?.nextNode()) comments.push(walker.currentNode as Comment);
  for (const comment of comments) comment.remove();
}

/** The classes that pasted text keeps: those of this editor. Others could change how the text looks. */
const OWN_CLASS = /^(?:u-\w+-font|c-video-iframe-16-9|m-all-screens)$/;

function removeOutsideNames(fragment: ParentNode) {
  for (const element of fragment.querySelectorAll('[class], [id]')) {
    const names = [...element.classList].filter((name) => OWN_CLASS.test(name));
    if (names.length) element.className = names.join(' ');
    else element.removeAttribute('class');
    if (!element.id.startsWith('uploaded_image_')) element.removeAttribute('id');
  }
}

/** Removes links to positions within the copied page, which would lead to pages of the client here. */
function removePlaceLinks(fragment: ParentNode) {
  for (const link of fragment.querySelectorAll(`a[href^="#"]:not([${NAV_ITEM_ID}])`)) {
    link.replaceWith(...link.childNodes);
  }
}

/** Addresses of images that exist only on the user's device or in the copied email. */
const UNREACHABLE_ADDRESS = /^(?:file|cid|webkit-fake-url):|^[a-z]:[\\/]|^\\\\/i;

function removeLostPictures(editor: Editor, fragment: ParentNode) {
  const lost = [...fragment.querySelectorAll('img')].filter((picture) =>
    UNREACHABLE_ADDRESS.test(picture.getAttribute('src') ?? ''),
  );
  if (!lost.length) return;
  for (const picture of lost) picture.remove();
  const button = localize('core.uploadImage.title');
  editor.notificationManager.open({
    text: localize('core.uploadImage.notPasted', [button]),
    type: EDITOR_NOTIFICATION_TYPE.WARNING,
  });
}

/** Text that is pasted from elsewhere keeps its structure, but only some of its styles. */
export function processPastedContent(editor: Editor, { node, internal }: PastedContent) {
  if (internal) return;
  removeComments(node);
  removeLostPictures(editor, node);
  buildWordLists(node);
  normalizeBorderlessTables(node);
  filterPastedStyles(node);
  removeListItemStyles(node);
  removeOutsideNames(node);
  removePlaceLinks(node);
  for (const element of node.querySelectorAll('[data-mce-style]')) {
    element.removeAttribute('data-mce-style');
  }
  editor.dom.setAttrib(node, 'style', null);
}

export const getPasteSettings = (): RawEditorOptions => ({
  paste_webkit_styles: 'all',
  paste_remove_styles_if_webkit: false,
  paste_data_images: true,
  paste_postprocess: processPastedContent,
});
