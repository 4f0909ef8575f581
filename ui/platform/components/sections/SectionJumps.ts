import { getScrollParent } from '../../core/scrolling/getScrollParent';
import { miniHeader } from '../../core/scrolling/miniHeader';
import { Scroll } from '../../core/scrolling/Scroll';
import { getOffsetTop, getScroller } from '../../core/scrolling/scrollGeometry';
import { Spinner } from '../display/Spinner';
import { ANCHOR_WIDGET_ATTRIBUTE } from './sectionConstants';

export interface JumpOptions {
  /** Waits until nothing above the section loads that would push it away. */
  isWaitUntilSpinnersHidden?: boolean;
  /** Something in the section to stop at. */
  elemWithinItemRef?: {
    readonly current: { getDomElement?(): HTMLElement | null } | null | undefined;
  };
  /** In px, to leave free above it. */
  reduceScrollOffsetBy?: number;
}

interface JumpTarget extends JumpOptions {
  /** The element around all sections. */
  group: HTMLElement;
  findSection(): HTMLElement | null;
  isAllowedOwnScroll: boolean;
}

interface Jump extends JumpTarget {
  /** There is one once it has begun. */
  scroll?: Scroll;
  arrive(): void;
  /** Ends the listening. */
  release(): void;
}

/** What shows that the user goes elsewhere. Scrolling alone doesn't: the browser scrolls too. */
const OWN_MOVES = ['wheel', 'touchstart', 'pointerdown', 'keydown'];

/** In px, above what the page has scrolled to. */
const SPACE_ABOVE = 20;

/** Scrolls to one section at a time, as soon as it stands open and nothing above it loads. */
export class SectionJumps {
  private jump?: Jump;

  /**
   * Tells whether the section was reached: the user may go elsewhere meanwhile. A jump that a newer one
   * replaces never ends.
   */
  start(target: JumpTarget) {
    this.stop();
    return new Promise<boolean>((resolve) => {
      const end = (isThere: boolean) => {
        this.stop();
        resolve(isThere);
      };
      const giveUp = () => end(false);
      const observer = new MutationObserver(() => this.proceed());
      observer.observe(target.group, { childList: true, subtree: true });
      for (const move of OWN_MOVES) {
        document.addEventListener(move, giveUp, { capture: true, passive: true });
      }
      this.jump = {
        ...target,
        arrive: () => end(true),
        release() {
          observer.disconnect();
          for (const move of OWN_MOVES) {
            document.removeEventListener(move, giveUp, { capture: true });
          }
        },
      };
      this.proceed();
    });
  }

  /** Begins to scroll once it is time; to be called after each drawing. */
  proceed() {
    const { jump } = this;
    const section = jump?.findSection();
    if (!jump || jump.scroll || !section || !isOpen(section)) return;
    const container = findContainer(section, jump.isAllowedOwnScroll);
    const getTop = () => {
      const target = findTarget(section, jump);
      scrollWithin(section, target);
      return getOffset(container, target);
    };
    const isWaiting =
      jump.isWaitUntilSpinnersHidden &&
      (isAnythingLoading(jump.group, section) ||
        (isAnythingLoading(jump.group) && getRoom(container) < getTop()));
    if (isWaiting) return;
    jump.scroll = new Scroll(container);
    jump.scroll
      .to(
        () => 0,
        () => getTop() - (jump.reduceScrollOffsetBy ?? 0),
      )
      .then(jump.arrive);
  }

  stop() {
    const { jump } = this;
    this.jump = undefined;
    jump?.release();
    jump?.scroll?.stop();
  }
}

/** What scrolls an element: the page's layout, or the nearest box that is shorter than its content. */
export function findContainer(element: HTMLElement, isAllowedOwnScroll: boolean): HTMLElement {
  const layout = document.getElementById('_layout');
  if (!isAllowedOwnScroll && layout) return layout;
  const container = getScrollParent(element);
  const isLast = [element, layout, document.body].includes(container);
  return isLast || getRoom(container) ? container : findContainer(container, isAllowedOwnScroll);
}

function getRoom(container: HTMLElement) {
  const { scrollHeight, clientHeight } = getScroller(container);
  return scrollHeight - clientHeight;
}

/** How far to scroll for an element to stand at the top, below the bars of the page. */
function getOffset(container: HTMLElement, element: HTMLElement) {
  const top = getOffsetTop(container, element);
  if (container.id !== '_layout') return top;
  const header = document.getElementById('_head') ? miniHeader.height : 0;
  return top - header - miniHeader.subHeaderHeight - SPACE_ABOVE;
}

function findTarget(section: HTMLElement, { elemWithinItemRef }: JumpOptions) {
  const element = elemWithinItemRef?.current?.getDomElement?.();
  return element && section.contains(element) ? element : section;
}

/** A tile whose size is set scrolls by itself, and so may what is in it. */
function scrollWithin(section: HTMLElement, target: HTMLElement) {
  let box = getScrollParent(target);
  while (section.contains(box)) {
    box.scrollTop = getOffsetTop(box, target);
    box = getScrollParent(box);
  }
}

/** The whole layout may be hidden while its data comes. */
const isOpen = (section: HTMLElement) =>
  section.checkVisibility() && !section.classList.contains('m-collapsed');

/** Whether a spinner is in sight in any section, or in those above the given one. */
const isAnythingLoading = (group: HTMLElement, section?: HTMLElement) =>
  [
    ...group.querySelectorAll(`[${ANCHOR_WIDGET_ATTRIBUTE}] [${Spinner.DATA_LOADING_INDICATOR}]`),
  ].some(
    (spinner) =>
      spinner.checkVisibility() &&
      (!section || section.compareDocumentPosition(spinner) & Node.DOCUMENT_POSITION_PRECEDING),
  );
