import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { isPromise } from '../../../core/async/isPromise';
import { dispatchEvent } from '../../../core/dom/domUtils';
import { POPUP_OPEN_EVENT } from '../../../core/UiConstants';
import { type DirtyScope, DirtyStateService } from '../../../core/unsavedChanges/DirtyStateService';
import { DIRTY_CHECK_REJECTION, LeaveGuard } from '../../../core/unsavedChanges/LeaveGuard';
import { PopupStack } from './PopupStack';
import { type CloseRecord, POPUP_CLOSE_REASON, POPUP_TYPE, type PopupType } from './popupConstants';

/** Keeps the popup open if it returns false, or a promise that rejects or resolves with false. */
export type BeforeClose = (record: CloseRecord) => unknown;
export type AfterClose = (record: CloseRecord) => void;
/** Called when the popup's content can't be rendered. */
type OnCatch = (close: () => void) => void;
/** Wraps each new content of a popup in the same elements, so that the content is updated in place. */
type ContentFrame = (content: ReactElement) => ReactNode;

/** Configures a popup before it opens, and lets its content hide or close it. */
export interface PopupControls {
  hide(): void;
  close(data?: unknown): void;
  /** `hasOwnWord` returns whether `onBeforeClose` may object to closing. By default, it always may. */
  setOnBeforeClose(onBeforeClose?: BeforeClose, hasOwnWord?: () => boolean): void;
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

/** The time stamp of the click that closed a popup last. */
let answeredPress: number | undefined;
let popupCount = 0;

/** One popup of the stack: what it shows, and what happens when it closes. */
export class GenericPopup {
  /** The popup's id, which is also the id of its element on the page. */
  uniqueId = '';
  content: ReactNode;
  contextClass = '';
  type: PopupType = POPUP_TYPE.DEFAULT;
  isLegacy = false;
  isCloseOnOutsideClick = false;
  isVisible = false;
  isModal = false;
  isInGlobalPanel = false;
  /** Whether the popup shows work in progress, and so stays open when the user leaves the page. */
  isProgress = false;
  /** Changes with each popup, so that the content is mounted again if a popup replaces another one. */
  readonly mountKey = ++popupCount;
  /** Tracks unsaved changes of the forms in the popup. Modal dialogs have none. */
  dirtyScope?: DirtyScope;
  customFocusReturnFn?: () => void;
  onBeforeCloseFn: BeforeClose = doNothing;
  hasOwnWord = () => false;
  /** Whether the popup has agreed to close together with its page, and isn't asked again. */
  hasAgreed = false;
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
      setOnBeforeClose: (
        onBeforeCloseFn = doNothing,
        hasOwnWord = () => onBeforeCloseFn !== doNothing,
      ) => set({ onBeforeCloseFn, hasOwnWord }),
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

  /** Sets new content, which takes over the props in `propsToKeep` from the present content. */
  setContent(content: ReactNode, propsToKeep?: readonly string[]) {
    const kept = propsToKeep && pickProps(this.content, propsToKeep);
    this.content = kept && isValidElement(content) ? cloneElement(content, kept) : content;
  }

  /** The popup's content, wrapped by `contentFrame` if it is set. */
  getFramedContent() {
    const { content, contentFrame } = this;
    return contentFrame && isValidElement(content) ? contentFrame(content) : content;
  }

  show() {
    const stack = PopupStack.get();
    if (!this.customFocusReturnFn) stack.addFocusReturnMarker();
    dispatchEvent({ name: POPUP_OPEN_EVENT });
    this.isVisible = true;
    // Prepares the check for unsaved changes before the popup's forms render and register for it.
    if (!this.isModal) this.dirtyScope = DirtyStateService.createScope(this);
    stack.render(this).then(() => stack.initFocus(this));
    return this.isLegacy ? stack.getLegacyInterface(this) : undefined;
  }

  update() {
    const stack = PopupStack.get();
    if (stack.has(this)) stack.update(this);
  }

  /** Hides the popup, which stays rendered in the stack until it is closed or opened again. */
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
    const isSettled = this.hasAgreed || closeReason === POPUP_CLOSE_REASON.FORCED;
    const answer = isSettled || this.ask(record);
    if (answer === true) this.finishClose(record);
    else if (answer) answer.then((agrees) => agrees && this.finishClose(record));
  }

  /** Whether the popup may give way to another popup or page. By default, asks about unsaved changes. */
  mayGiveWay() {
    const judgeForms = () =>
      this.dirtyScope && DirtyStateService.isLatestDirty ? LeaveGuard.leavePopup() : undefined;
    return this.ask({ closeReason: POPUP_CLOSE_REASON.DEFAULT }, judgeForms);
  }

  /** Whether the popup agrees to close. Returns a promise only if the answer isn't known at once. */
  private ask(record: CloseRecord, judgeForms = doNothing): boolean | Promise<boolean> {
    // A popup that was already closed or replaced needn't agree to being closed.
    if (!PopupStack.get().has(this)) return true;
    const refuse = (reason: unknown) => {
      if (reason !== DIRTY_CHECK_REJECTION) console.error('A popup stays open.', reason);
      return false;
    };
    try {
      const ask = () => this.onBeforeCloseFn(record) ?? judgeForms();
      const answer = DirtyStateService.judgeBy(this.dirtyScope, ask);
      if (!isPromise(answer)) return answer !== false;
      return Promise.resolve(answer).then((verdict) => verdict !== false, refuse);
    } catch (reason) {
      return refuse(reason);
    }
  }

  /** Closes the popup after a click outside it. One click never closes several popups. */
  closeByPress({ timeStamp }: MouseEvent) {
    if (timeStamp === answeredPress || !PopupStack.get().isTopVisible(this)) return;
    answeredPress = timeStamp;
    this.close({ closeReason: POPUP_CLOSE_REASON.BY_OUTSIDE_CLICK });
  }

  /** Drops the record of unsaved changes in the popup's forms, so that nothing asks about them any more. */
  dropScope() {
    if (this.dirtyScope) DirtyStateService.dropScope(this.dirtyScope);
  }

  private finishClose(record: CloseRecord) {
    const stack = PopupStack.get();
    // Stops if the popup was closed or replaced before it was clear whether it may close.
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
