import type { AstNode, Editor, HugeRTE } from 'hugerte';
import { readFrame } from '../../../core/dom/frameAddress';
import { Device } from '../../../core/shell/Device';
import { PORTAL_IDS } from '../../../core/UiConstants';
import { callOnChange } from '../../formControls/control/inputUtils';
import { initializeInsertSpeechToText } from '../dictation/initializeInsertSpeechToText';
import { initializeInsertImages } from '../images/initializeInsertImages';
import { initializeInsertMedia } from '../insertMedia/initializeInsertMedia';
import { internalLinkFacade, isClickableElement } from '../links/internalLinkFacade';
import { leaveLinksOfDialog } from '../links/leaveLinksOfDialog';
import { processUnsafeLinks } from '../links/processUnsafeLinks';
import type { TextEditorProps } from '../TextEditorProps';
import { buildEditorInitOptions } from './buildEditorInitOptions';
import { adjustFontClasses } from './editorFontClasses';
import { loadEditorLibrary } from './editorLibrary';

/** How long after the last change `onChange` is called, in ms. */
const REPORT_WAIT = 100;
/** How many texts passed to `onChange` are remembered until they are passed back as `value`. */
const AWAITED_COUNT = 10;

/** One editor of the editor library, from its start to its removal. */
export class EditorRun {
  private library?: HugeRTE;
  private editor?: Editor;
  private isEnded = false;
  /** The latest text from `value` or for `onChange`. Reading it from the editor would be slow. */
  private text = '';
  /** Texts passed to `onChange` that may still come back as `value`, since a page may store them late. */
  private awaited: string[] = [];
  private timer?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly host: HTMLTextAreaElement,
    private readonly getProps: () => TextEditorProps,
    private readonly onReady: () => void,
  ) {}

  async start() {
    this.library = await loadEditorLibrary();
    if (this.isEnded) return;
    this.text = this.getProps().value ?? '';
    this.create();
    this.getProps().onLoaded?.();
  }

  /** Reports the last changes, and removes the editor. */
  end() {
    this.isEnded = true;
    this.flush();
    this.editor?.remove();
    this.editor = undefined;
  }

  focus() {
    this.editor?.focus();
  }

  insertContent(html: string) {
    if (!this.editor?.initialized) {
      this.early.push(html);
      return;
    }
    this.editor.insertContent(html);
    this.reportSoon();
  }
  /** Markup to insert as soon as the editor is ready. */
  private readonly early: string[] = [];

  setDisabled(isDisabled: boolean) {
    const mode = isDisabled ? 'readonly' : 'design';
    if (this.editor?.initialized && this.editor.mode.get() !== mode) this.editor.mode.set(mode);
  }

  /** Takes a new `value`. Ignores a text that `onChange` has reported, when it is first passed back. */
  takeText(value: string) {
    const place = this.awaited.indexOf(value);
    this.awaited = place < 0 ? [] : this.awaited.slice(place + 1);
    if (place >= 0 || value === this.text) return;
    this.text = value;
    clearTimeout(this.timer);
    this.timer = undefined;
    if (this.editor?.initialized && this.editor.getContent() !== value) this.writeText();
  }

  /** Writes the text from `value` into the editor. Its links aren't checked, which could change the text. */
  private writeText() {
    this.isWriting = true;
    this.editor?.setContent(this.text);
    this.isWriting = false;
    this.rememberLinks();
  }
  private isWriting = false;

  /** Remembers the links in `value`, which aren't checked: opening a saved text mustn't change it. */
  private rememberLinks() {
    this.oldLinks = new Set(this.listLinks().map((link) => link.getAttribute('href')));
  }
  private oldLinks = new Set<string | null>();

  private listLinks() {
    return this.editor ? [...this.editor.getBody().querySelectorAll('a')] : [];
  }

  private create() {
    this.host.value = this.text;
    this.library?.init({
      ...buildEditorInitOptions(this.host.id, this.getProps()),
      setup: (editor) => this.setUp(editor),
    });
  }

  private setUp(editor: Editor) {
    this.editor = editor;
    const props = this.getProps();
    if (props.isInternalVelqorLinksEnabled) internalLinkFacade.addInternalLinkButton(editor);
    initializeInsertImages(editor, this.getProps, () => this.report());
    initializeInsertMedia(editor, Boolean(props.isVideoAllScreens));
    initializeInsertSpeechToText(editor, props.isSpeechToTextSupported);

    const loaded = this.text;
    editor.on('BeforeSetContent', (event) => {
      if (event.format !== 'raw') event.content = removeObjectMarks(event.content);
    });
    editor.on('PreInit', () => {
      editor.parser.addNodeFilter('iframe', limitFrames);
      raiseAboveLayers(editor);
      completeTools(editor);
    });
    editor.on('init', () => {
      // Shows the latest text, since another one may have been passed while the editor started.
      if (this.text !== loaded) {
        this.writeText();
        editor.undoManager.clear();
      }
      this.rememberLinks();
      this.setDisabled(Boolean(this.getProps().isDisabled));
      this.watch(editor);
      for (const html of this.early.splice(0)) this.insertContent(html);
      this.tellCount();
      this.onReady();
    });
  }

  private watch(editor: Editor) {
    editor.on('input change undo redo', () => this.reportSoon());
    editor.on('focusout blur', () => this.flush());
    leaveLinksOfDialog(editor);

    // Not every way to add a link has a command, so links are also checked after each change.
    const checkLinks = () => {
      if (this.isWriting) return;
      const isNew = (link: Element) => !this.oldLinks.has(link.getAttribute('href'));
      processUnsafeLinks(editor, this.listLinks().filter(isNew));
    };
    editor.on('SetContent change', checkLinks);
    editor.on('BeforeExecCommand', ({ command, value }) => {
      const node = editor.selection.getNode();
      const isLink = command === 'mceInsertContent' && String(value).includes('<a');
      // A link replaces the selected button, since it can't stand inside the button.
      if (isLink && isButton(node)) editor.selection.select(node);
    });
    editor.on('ExecCommand', ({ command, value }) => {
      const node = editor.selection.getNode();
      if (command === 'mceInsertLink' && isButton(node)) {
        editor.execCommand('mceRemoveNode', false, node);
      }
      if (/link$/i.test(command)) checkLinks();
      if (/^fontname$/i.test(command)) adjustFontClasses(editor, String(value));
    });

    const frame = editor.iframeElement;
    // If the editor is moved within the page, its iframe loads again, so the text is reported first.
    frame?.contentWindow?.addEventListener('pagehide', () => this.flush());
    frame?.addEventListener('load', () => {
      // Whether the iframe is still the same: in Firefox, the `load` event of a new iframe may come late.
      const isSame = frame.contentDocument?.body === editor.getBody();
      if (!isSame) this.restart(editor);
    });
  }

  private restart(editor: Editor) {
    if (this.isEnded || this.editor !== editor) return;
    clearTimeout(this.timer);
    this.timer = undefined;
    editor.remove();
    this.create();
  }

  private reportSoon() {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.report(), REPORT_WAIT);
  }

  private flush() {
    if (this.timer !== undefined) this.report();
  }

  private report() {
    clearTimeout(this.timer);
    this.timer = undefined;
    const { editor } = this;
    if (!editor?.initialized || editor.removed) return;
    const text = editor.getContent();
    if (text !== this.text) {
      this.text = text;
      this.awaited = [...this.awaited, text].slice(-AWAITED_COUNT);
      callOnChange(text, this.getProps());
    }
    this.tellCount();
  }

  private tellCount() {
    const { isCountEnabled, getCount } = this.getProps();
    if (!isCountEnabled || !getCount || !this.editor) return;
    getCount(this.editor.plugins.wordcount?.body.getCharacterCountWithoutSpaces() ?? 0);
  }
}

const isButton = (node: Node) => isClickableElement(node) && node.nodeName === 'BUTTON';

function limitFrames(frames: AstNode[]) {
  for (const frame of frames) {
    const shown = readFrame(frame.attr('src'), frame.attr('sandbox'));
    if (!shown) frame.remove();
    else if ('address' in shown) frame.attr({ src: shown.address, sandbox: shown.sandbox });
    // Keeps a file that is shown in an iframe from running scripts while the text is edited.
    else frame.attr('sandbox', '');
  }
}

/**
 * The attribute by which the editor library marks its placeholders for iframes and videos. It is removed from
 * loaded texts, where the library would take real elements for placeholders, and hide them.
 */
const OBJECT_MARK = 'data-mce-object';

function removeObjectMarks(markup: string) {
  if (!markup.toLowerCase().includes(OBJECT_MARK)) return markup;
  // Parses the markup in a separate document, where it can't run scripts or load files.
  const { body } = new DOMParser().parseFromString(markup, 'text/html');
  for (const element of body.querySelectorAll(`[${OBJECT_MARK}]`)) {
    element.removeAttribute(OBJECT_MARK);
  }
  return body.innerHTML;
}

/** Shows the editor's menus and dialogs above popups. Escape closes only these, and not the popup. */
function raiseAboveLayers(editor: Editor) {
  const portal = document.getElementById(PORTAL_IDS.CONTROL_PORTAL);
  const places = document.querySelectorAll<HTMLElement>('body > .tox-hugerte-aux');
  if (portal) portal.append(...places);
  for (const place of [editor.getContainer(), ...places]) {
    place.addEventListener('keydown', (event) => {
      if (event.key === 'Escape') event.preventDefault();
    });
  }
}

/** Adds a role to the editor's resize handle and, on phones, the class "no-swipe" to its toolbars. */
function completeTools(editor: Editor) {
  const tools = editor.getContainer();
  // Without a role, screen readers ignore the name of the resize handle, which explains its keys.
  tools.querySelector('.tox-statusbar__resize-handle')?.setAttribute('role', 'button');
  if (!Device.mobile) return;
  for (const row of tools.querySelectorAll('[class*="tox-toolbar"]')) row.classList.add('no-swipe');
}
