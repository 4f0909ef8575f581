import type { Editor, RawEditorOptions } from 'hugerte';
import { buildWordLists } from './buildWordLists';
import { normalizeBorderlessTables } from './normalizeBorderlessTables';
import { filterPastedStyles } from './pastedStyles';

/** What the editing component hands over: a fragment, and whether it comes from the same text. */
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

/** What comes from elsewhere keeps its words and their structure, and of its looks what a letter needs. */
export function processPastedContent(editor: Editor, { node, internal }: PastedContent) {
  if (internal) return;
  buildWordLists(node);
  normalizeBorderlessTables(node);
  filterPastedStyles(node);
  removeListItemStyles(node);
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
