import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { dispatchEvent } from '../../../core/dom/domUtils';
import { POPUP_OPEN_EVENT } from '../../../core/UiConstants';
import { type DirtyScope, DirtyStateService } from '../../../core/unsavedChanges/DirtyStateService';
import { DIRTY_CHECK_REJECTION, LeaveGuard } from '../../../core/unsavedChanges/LeaveGuard';
import { PopupStack } from './PopupStack';
import { type CloseRecord, POPUP_CLOSE_REASON, POPUP_TYPE, type PopupType } from './popupConstants';

/** False, or a promise that fails or brings false, keeps the popup open. */
export type BeforeClose = (record: CloseRecord) => unknown;
export type AfterClose = (record: CloseRecord) => void;
/** Told when the content can't be drawn. */
type OnCatch = (close: () => void) => void;
/** Lays the same things round each new content, so that the content is updated in place. */
type ContentFrame = (content: ReactElement) => ReactNode;

/** What configures a popup before it opens, and what its content closes it with. */
export interface PopupControls {
  hide(): void;
  close(data?: unknown): void;
  setOnBeforeClose(onBeforeClose?: BeforeClose): void;
  setOnAfterClose(onAfterClose?: AfterClose): void;
  setOnCatch(onCatch?: OnCatch): void;
  setCustomFocusReturn(returnFocus?: () => void): void;
  setId(id?: string): void;
  setContent(content: ReactNode): void;
  setContentFrame(frame: ContentFrame): void;
  setContextClassName(className?: string): void;
  setIsCloseOnOutsideClick(isCloseOnOutsideClick: boolean): void;
  setIsModal(isModal: boolean): void;
  setIsInGlobalPanel(isInGlobalPanel: boolean): void;
  setIsProgress(isProgress: boolean): void;
}

export type PopupFactory = (controls: PopupControls) => void;

const doNothing = () => {};

/** When the press was that closed a popup last. */
let answeredPress: number | undefined;
let popupCount = 0;

/** One popup of the stack: what it shows, and what happens when it closes. */
export class GenericPopup {
  /** Also the id of its element on the page. */
  uniqueId = '';
  content: ReactNode;
  contextClass = '';
  type: PopupType = POPUP_TYPE.DEFAULT;
  isLegacy = false;
  isCloseOnOutsideClick = false;
  isVisible = false;
  isModal = false;
  isInGlobalPanel = false;
  /** Shows work that is under way, and so outlasts the page that began it. */
  isProgress = false;
  /** What it shows is mounted anew for each popup, also for one that takes another's place. */
  readonly mountKey = ++popupCount;
  /** Of the forms in it. Modal dialogs have none. */
  dirtyScope?: DirtyScope;
  customFocusReturnFn?: () => void;
  onBeforeCloseFn: BeforeClose = doNothing;
  onAfterCloseFn: AfterClose = doNothing;
  onCatch: OnCatch = doNothing;
  contentFrame?: ContentFrame;

  static populateWithParams(popup: GenericPopup, factory: PopupFactory) {
    const set = (fields: Partial<GenericPopup>) => void Object.assign(popup, fields);
    factory({
      hide: () => popup.hide(),
      close: (data) => popup.close({ data }),
      setContent: (content) => popup.setContent(content),
      setContentFrame: (contentFrame) => set({ contentFrame }),
      setOnBeforeClose: (onBeforeCloseFn = doNothing) => set({ onBeforeCloseFn }),
      setOnAfterClose: (onAfterCloseFn = doNothing) => set({ onAfterCloseFn }),
      setOnCatch: (onCatch = doNothing) => set({ onCatch }),
      setCustomFocusReturn: (customFocusReturnFn) => set({ customFocusReturnFn }),
      setId: (uniqueId = '') => set({ uniqueId }),
      setContextClassName: (contextClass = '') => set({ contextClass }),
      setIsCloseOnOutsideClick: (isCloseOnOutsideClick) => set({ isCloseOnOutsideClick }),
      setIsModal: (isModal) => set({ isModal }),
      setIsInGlobalPanel: (isInGlobalPanel) => set({ isInGlobalPanel }),
      setIsProgress: (isProgress) => set({ isProgress }),
    });
  }

  /** The content keeps those of its present props that are named. */
  setContent(content: ReactNode, propsToKeep?: readonly string[]) {
    const kept = propsToKeep && pickProps(this.content, propsToKeep);
    this.content = kept && isValidElement(content) ? cloneElement(content, kept) : content;
  }

  /** The content as it is drawn. */
  getFramedContent() {
    const { content, contentFrame } = this;
    return contentFrame && isValidElement(content) ? contentFrame(content) : content;
  }

  show() {
    const stack = PopupStack.get();
    if (!this.customFocusReturnFn) stack.addFocusReturnMarker();
    dispatchEvent({ name: POPUP_OPEN_EVENT });
    this.isVisible = true;
    // Before the content is drawn, since forms register while they are.
    if (!this.isModal) this.dirtyScope = DirtyStateService.createScope();
    stack.render(this).then(() => stack.initFocus(this));
    return this.isLegacy ? stack.getLegacyInterface(this) : undefined;
  }

  update() {
    const stack = PopupStack.get();
    if (stack.has(this)) stack.update(this);
  }

  /** Stays in the stack, drawn but not seen, until it is closed or opened anew. */
  hide() {
    const stack = PopupStack.get();
    if (!stack.has(this)) return;
    this.isVisible = false;
    stack.render(this).then(() => {
      if (stack.has(this)) this.returnFocus();
    });
  }

  close({ data, closeReason = POPUP_CLOSE_REASON.DEFAULT }: Partial<CloseRecord> = {}) {
    const record = { data, closeReason };
    if (closeReason === POPUP_CLOSE_REASON.FORCED) this.finishClose(record);
    else this.askToClose(record, () => this.finishClose(record));
  }

  /** Goes on once the popup has agreed, which may be at once. */
  askToClose(record: CloseRecord, onAgreed: () => void) {
    // Another popup may have taken its place.
    if (!PopupStack.get().has(this)) return;
    const answer = this.ask(record);
    const finish = (verdict: unknown) => {
      if (verdict !== false) onAgreed();
    };
    if (isPromise(answer)) answer.then(finish, doNothing);
    else finish(answer);
  }

  /** For a page that is about to go. One that has no word of its own is judged by its forms. */
  async mayGoWithPage() {
    // It may have closed while one above it was asked.
    if (!PopupStack.get().has(this)) return true;
    const judgeForms = () => (this.dirtyScope ? LeaveGuard.leavePopup() : undefined);
    try {
      return (await this.ask({ closeReason: POPUP_CLOSE_REASON.DEFAULT }, judgeForms)) !== false;
    } catch (reason) {
      if (reason !== DIRTY_CHECK_REJECTION) console.error('A popup keeps the page.', reason);
      return false;
    }
  }

  private ask(record: CloseRecord, getDefault = doNothing) {
    const ask = () => this.onBeforeCloseFn(record) ?? getDefault();
    return DirtyStateService.judgeBy(this.dirtyScope, ask);
  }

  /** For a press outside it. One press closes one popup, though the next is then on top. */
  closeByPress({ timeStamp }: MouseEvent) {
    if (timeStamp === answeredPress || !PopupStack.get().isTopVisible(this)) return;
    answeredPress = timeStamp;
    this.close({ closeReason: POPUP_CLOSE_REASON.BY_OUTSIDE_CLICK });
  }

  /** Its forms don't count any more. */
  dropScope() {
    if (this.dirtyScope) DirtyStateService.dropScope(this.dirtyScope);
  }

  private finishClose(record: CloseRecord) {
    const stack = PopupStack.get();
    // Asked twice while the first answer was pending, or replaced meanwhile.
    if (!stack.has(this)) return;
    stack.remove(this);
    this.returnFocus();
    this.onAfterCloseFn(record);
  }

  private returnFocus() {
    if (this.customFocusReturnFn) this.customFocusReturnFn();
    else PopupStack.get().returnFocusToUnderlyingUi();
  }
}

function pickProps(content: ReactNode, names: readonly string[]) {
  if (!isValidElement<Record<string, unknown>>(content)) return {};
  return Object.fromEntries(names.map((name) => [name, content.props[name]]));
}

function isPromise(value: unknown): value is PromiseLike<unknown> {
  return typeof (value as PromiseLike<unknown> | undefined)?.then === 'function';
}
