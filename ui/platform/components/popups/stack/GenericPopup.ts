import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { isPromise } from '../../../core/async/isPromise';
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
  /** `hasOwnWord` tells whether it has a say by now; without it, it always has. */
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
  hasOwnWord = () => false;
  /** It goes with its page if that goes, and isn't asked again until this is known. */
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
    if (!this.isModal) this.dirtyScope = DirtyStateService.createScope(this);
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
    const isSettled = this.hasAgreed || closeReason === POPUP_CLOSE_REASON.FORCED;
    const answer = isSettled || this.ask(record);
    if (answer === true) this.finishClose(record);
    else if (answer) answer.then((agrees) => agrees && this.finishClose(record));
  }

  /** For what takes its place, or its page. Without a word of its own it is judged by its forms. */
  mayGiveWay() {
    const judgeForms = () =>
      this.dirtyScope && DirtyStateService.isLatestDirty ? LeaveGuard.leavePopup() : undefined;
    return this.ask({ closeReason: POPUP_CLOSE_REASON.DEFAULT }, judgeForms);
  }

  /** Whether it agrees to close, which may be known at once. */
  private ask(record: CloseRecord, judgeForms = doNothing): boolean | Promise<boolean> {
    // It may have closed meanwhile, or another one taken its place.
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
