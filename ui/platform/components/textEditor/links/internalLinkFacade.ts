import { localize } from '@tovu/i18n';
import type { Editor } from 'hugerte';
import { NAV_ITEM_ID, PANEL_TAB_LABEL } from '../reading/letterLinks';
import { toMarkup } from '../toMarkup';
import { type InternalLinkValues, linkPopups, type PanelLinkValues } from './linkPopups';
import { isPanelLinkAllowed, type PanelTab } from './panelLinks';
import { writeOnBehind } from './writeOnBehind';
import '../texts';

const NAV_ITEM_NAME = 'data-internal-link';
const PANEL_TAB = 'data-panel-link';

export const INTERNAL_LINK_FORM = {
  FIELDS: {
    INTERNAL_LINK: 'FORM.FIELDS.INTERNAL_LINK',
    PANEL_TAB: 'FORM.FIELDS.PANEL_TAB',
    TEXT_TO_DISPLAY: 'FORM.FIELDS.TEXT_TO_DISPLAY',
    TITLE: 'FORM.FIELDS.TITLE',
  },
  WIDGET: { MAIN: 'FORM.WIDGET.MAIN' },
} as const;
const { INTERNAL_LINK, PANEL_TAB: TAB, TEXT_TO_DISPLAY, TITLE } = INTERNAL_LINK_FORM.FIELDS;

export const isClickableElement = (node: Node): node is HTMLElement =>
  /^(a|button)$/i.test(node.nodeName);
export const isDecoratedText = ({ nodeName }: Node) => /^span$/i.test(nodeName);

export function toInternalLinkHtml(values: InternalLinkValues) {
  const { id = '', display_name = '' } = values[INTERNAL_LINK] ?? {};
  const attributes = {
    href: `#${id}`,
    title: values[TITLE],
    target: '_self',
    [NAV_ITEM_NAME]: display_name,
    [NAV_ITEM_ID]: id,
  };
  return toMarkup('a', attributes, values[TEXT_TO_DISPLAY]);
}

export function toPanelLinkHtml(values: PanelLinkValues) {
  const attributes = {
    type: 'button',
    title: values[TITLE],
    [PANEL_TAB]: values[TAB]?.value,
    [PANEL_TAB_LABEL]: values[TAB]?.label,
  };
  return toMarkup('button', attributes, values[TEXT_TO_DISPLAY]);
}

/** The link or button that contains an element, such as a bold part of the link's text. */
const findLink = (editor: Editor, element: Element) =>
  editor.dom.getParent(element, isClickableElement);

/** The text without the invisible characters that the editor adds at the edges of a link. */
const readText = (element: Element) => element.textContent?.replaceAll('\uFEFF', '') ?? '';

/** The values of the selected link, or the selected text for a new link. */
export function getPopupData(editor: Editor): InternalLinkValues & PanelLinkValues {
  const node = editor.selection.getNode();
  const link = findLink(editor, node);
  const read = (name: string) => (link ?? node).getAttribute(name) ?? '';
  const id = read(NAV_ITEM_ID);
  const label = read(PANEL_TAB_LABEL);
  return {
    [INTERNAL_LINK]: id ? { id, display_name: read(NAV_ITEM_NAME) } : undefined,
    [TAB]: label ? { label, value: read(PANEL_TAB) as PanelTab } : undefined,
    [TITLE]: read('title'),
    [TEXT_TO_DISPLAY]: link
      ? readText(link)
      : editor.selection.getContent({ format: 'text' }) || undefined,
  };
}

/** Replaces the selected link or the selected text with a link. */
function writeLink(editor: Editor, markup: string) {
  const { selection, undoManager } = editor;
  undoManager.transact(() => {
    const node = selection.getNode();
    const link = findLink(editor, node);
    if (link) {
      replaceLink(editor, link, markup);
    } else if (
      isDecoratedText(node) &&
      selection.getContent({ format: 'text' }) === node.innerHTML
    ) {
      selection.setContent(markup);
    } else {
      editor.execCommand('mceReplaceContent', false, markup);
    }
    const written = findLink(editor, selection.getEnd());
    if (written) writeOnBehind(editor, written);
  });
}

/** Replaces a link. The editor's own command would leave non-breaking spaces beside the link. */
function replaceLink(editor: Editor, link: Element, markup: string) {
  const next = editor.dom.createFragment(markup).firstElementChild;
  if (!next) return;
  // If the text of the link stays the same, its formatting stays as well.
  if (next.textContent === readText(link)) next.replaceChildren(...link.childNodes);
  link.replaceWith(next);
  editor.selection.select(next);
}

/** The editor's menu of links: to pages of the client, to the support panel, and to elsewhere. */
export const internalLinkFacade = {
  addInternalLinkButton(editor: Editor) {
    editor.ui.registry.addMenuButton('internalLink', {
      icon: 'link',
      tooltip: localize('core.insertExternalLinkTooltip'),
      fetch: (show) => show(internalLinkFacade.getLinkItems(editor)),
      onSetup(button) {
        const follow = ({ element }: { element: Element }) =>
          button.setActive(Boolean(findLink(editor, element)));
        editor.on('NodeChange', follow);
        return () => editor.off('NodeChange', follow);
      },
    });
  },

  getLinkItems(editor: Editor) {
    const { showInternalLinkPopup, showPanelLinkPopup } = linkPopups;
    const item = (text: string, onAction: () => void) =>
      ({ type: 'menuitem', text, onAction }) as const;
    return [
      ...(showInternalLinkPopup
        ? [
            item(localize('settings.editContent.internalLink'), () =>
              showInternalLinkPopup({
                data: getPopupData(editor),
                onSave: (values) => writeLink(editor, toInternalLinkHtml(values)),
              }),
            ),
          ]
        : []),
      item(localize('settings.editContent.externalLink'), () => editor.execCommand('mceLink')),
      ...(showPanelLinkPopup && isPanelLinkAllowed()
        ? [
            item(localize('settings.editContent.panelLink'), () =>
              showPanelLinkPopup({
                data: getPopupData(editor),
                onSave: (values) => writeLink(editor, toPanelLinkHtml(values)),
              }),
            ),
          ]
        : []),
    ];
  },
};
