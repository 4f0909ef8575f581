import type { Editor } from 'hugerte';
import { NEW_PARAGRAPH, toDictatedMarkup } from './spokenCommands';

/** Writes dictated text into an editor, at the position of the caret when the first word is heard. */
export class DictatedText {
  /** The words that are still being recognized. Neither the stored text nor undo sees them. */
  private heard?: HTMLElement;

  constructor(private readonly editor: Editor) {}

  showHeard(words: string) {
    if (!words.trim()) return this.drop();
    const heard = this.getPlace();
    heard.textContent = this.addBlank(heard, words.trim());
  }

  write(words: string) {
    const markup = toDictatedMarkup(words.trim());
    if (!markup) return;
    const place = this.getPlace();
    const { editor } = this;
    const caret = keepCaret(editor, place);
    editor.undoManager.transact(() => {
      for (const [index, piece] of markup.split(NEW_PARAGRAPH).entries()) {
        if (index > 0) beginParagraph(editor, place);
        this.insert(place, index > 0 ? piece.trimStart() : piece);
      }
      this.drop();
    });
    caret.restore();
  }

  drop() {
    this.heard?.remove();
    this.heard = undefined;
  }

  private insert(place: HTMLElement, markup: string) {
    if (!markup) return;
    const template = document.createElement('template');
    template.innerHTML = markup;
    const [first] = template.content.childNodes;
    if (first instanceof Text) first.data = this.addBlank(place, first.data);
    const next = place.nextSibling;
    const last = template.content.lastChild;
    // Separates the last word from text that already stands behind it.
    if (last instanceof Text && /^\w/.test(next?.textContent?.replace(/^\uFEFF/, '') ?? '')) {
      last.data += ' ';
    }
    place.before(place.ownerDocument.importNode(template.content, true));
  }

  private getPlace() {
    if (this.heard?.isConnected) return this.heard;
    const { editor } = this;
    const heard = editor.getDoc().createElement('span');
    heard.setAttribute('data-mce-bogus', 'all');
    // Makes the dictated text read-only, so that text typed behind it doesn't become part of it.
    heard.setAttribute('contenteditable', 'false');
    heard.style.opacity = '0.5';
    const range = editor.selection.getRng();
    // Like typed text, dictated text replaces the selection.
    if (!range.collapsed) editor.execCommand('Delete');
    insertAt(editor, editor.selection.getRng(), heard);
    this.heard = heard;
    const behind = editor.dom.createRng();
    behind.setStartAfter(heard);
    editor.selection.setRng(behind);
    return heard;
  }

  /** Adds a missing space before dictated words, except at the start of a line or before a comma. */
  private addBlank(place: HTMLElement, words: string) {
    const { editor } = this;
    const line = editor.dom.createRng();
    line.setStart(editor.dom.getParent(place, editor.dom.isBlock) ?? editor.getBody(), 0);
    line.setEndBefore(place);
    const before = line.toString().replaceAll('\uFEFF', '');
    const isLineBegun = isBreak(place.previousSibling);
    return before && !/\s$/.test(before) && !isLineBegun && !/^[\s,.?]/.test(words)
      ? ` ${words}`
      : words;
  }
}

const isBreak = (node: Node | null) => node?.nodeName === 'BR';

/** Inserts an element at the caret, or at the start of the next line if the caret is between lines. */
function insertAt(editor: Editor, range: Range, element: HTMLElement) {
  const body = editor.getBody();
  const line =
    range.startContainer === body
      ? (body.childNodes[range.startOffset] ?? body.lastElementChild)
      : null;
  if (line instanceof Object && editor.dom.isBlock(line))
    line.insertBefore(element, line.firstChild);
  else range.insertNode(element);
}

/** Stores the caret's position for `restore`. A caret right behind the dictated text stays behind it. */
function keepCaret(editor: Editor, place: HTMLElement) {
  const range = editor.selection.getRng();
  const { startContainer, startOffset, endContainer, endOffset } = range;
  const between = editor.dom.createRng();
  between.setStartAfter(place);
  const isBehind = between.comparePoint(startContainer, startOffset) >= 0;
  if (isBehind) between.setEnd(startContainer, startOffset);
  const isHere = range.collapsed && isBehind && !between.toString().replaceAll('\uFEFF', '');
  const marker = editor.getDoc().createTextNode('');
  if (isHere) place.after(marker);
  return {
    restore() {
      const next = editor.dom.createRng();
      if (isHere && marker.isConnected) {
        next.setStartBefore(marker);
        marker.remove();
      } else if (startContainer.isConnected && endContainer.isConnected) {
        next.setStart(startContainer, startOffset);
        next.setEnd(endContainer, endOffset);
      } else {
        return;
      }
      editor.selection.setRng(next);
    },
  };
}

/** Begins a new paragraph at `place`, or a new line if the text there isn't in a paragraph. */
function beginParagraph(editor: Editor, place: HTMLElement) {
  const block = editor.dom.getParent(place, editor.dom.isBlock);
  if (!block || block === editor.getBody() || /^(td|th|caption)$/i.test(block.nodeName)) {
    place.before(editor.dom.create('br'));
    return;
  }
  const rest = editor.dom.createRng();
  rest.setStartBefore(place);
  rest.setEnd(block, block.childNodes.length);
  const isHeading = /^h\d$/i.test(block.nodeName);
  const next = isHeading ? editor.dom.create('p') : (block.cloneNode(false) as HTMLElement);
  next.removeAttribute('id');
  next.append(rest.extractContents());
  block.after(next);
  if (!block.hasChildNodes()) editor.dom.setHTML(block, '<br data-mce-bogus="1">');
}
