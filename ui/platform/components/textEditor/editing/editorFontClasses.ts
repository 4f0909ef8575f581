import type { Editor } from 'hugerte';
import { DEFAULT_EDITOR_FONT } from './editorToolbars';

const STORED_STYLE = 'data-mce-style';

/** The class that gives a text one of the client's own font weights, such as "u-bold-font". */
export function getFontClass(font: string, prefix = 'roboto') {
  const [family = ''] = font.split(',');
  return `u-${family.toLowerCase().replace(`${prefix}-`, '')}-font`;
}

export const getFontClasses = (classList: string) =>
  classList.split(/\s+/).filter((name) => name.endsWith('-font'));

const removeFontFamily = (style: string | null) =>
  (style ?? '')
    .split(';')
    .filter((declaration) => !declaration.trim().startsWith('font-family:'))
    .join(';');

/** Removes the font from an element. A span without any other attribute is removed, but its text stays. */
function cleanFontFamily(element: Element | null | undefined) {
  if (!element) return;
  const style = removeFontFamily(element.getAttribute('style'));
  for (const name of ['style', STORED_STYLE]) {
    if (style.trim()) element.setAttribute(name, style);
    else element.removeAttribute(name);
  }
  if (element.localName === 'span' && !element.attributes.length) {
    element.replaceWith(...element.childNodes);
  }
}

export function clearDefaultFont(element: Element) {
  const span = element.closest('span');
  const around = span?.parentElement;
  cleanFontFamily(span);
  if (around?.localName === 'span') cleanFontFamily(around);
}

/** After the user has chosen a font, gives the selected text the font's class, and removes others. */
export function adjustFontClasses(editor: Editor, font: string) {
  const node = editor.selection.getNode();
  const range = editor.selection.getRng();
  const spans = [...node.querySelectorAll('span')];
  for (const element of spans.length ? spans : [node]) {
    // Skips text beside the selection, which keeps its font.
    if (!range.intersectsNode(element)) continue;
    const before = getFontClasses(element.className);
    if (before.length) editor.dom.removeClass(element, before.join(' '));
    if (font.startsWith('Roboto')) editor.dom.addClass(element, getFontClass(font));
    else if (font.startsWith(DEFAULT_EDITOR_FONT)) clearDefaultFont(element);
    else if (font.startsWith('NotoSans'))
      editor.dom.addClass(element, getFontClass(font, 'notosans'));
  }
}
