import { getScrollParent } from '../../core/scrolling/getScrollParent';
import { miniHeader } from '../../core/scrolling/miniHeader';
import { Scroll } from '../../core/scrolling/Scroll';
import { getOffsetTop, getScroller } from '../../core/scrolling/scrollGeometry';
import { Spinner } from '../display/Spinner';
import { ANCHOR_WIDGET_ATTRIBUTE } from './sectionConstants';

export interface JumpOptions {
  /** Whether to wait for content above the section, which pushes the section down when it loads. */
  isWaitUntilSpinnersHidden?: boolean;
  /** An element in the section to scroll to, in place of the section itself. */
  elemWithinItemRef?: {
    readonly current: { getDomElement?(): HTMLElement | null } | null | undefined;
  };
  /** The additional room to leave above the element that is scrolled to, in px. */
  reduceScrollOffsetBy?: number;
}

interface JumpTarget extends JumpOptions {
  /** The element around all sections. */
  group: HTMLElement;
  findSection(): HTMLElement | null;
  isAllowedOwnScroll: boolean;
}

interface Jump extends JumpTarget {
  /** Set once the scrolling to the section has begun. */
  scroll?: Scroll;
  arrive(): void;
  /** Removes the listeners that were added for scrolling to the section. */
  release(): void;
}

/** Events that show that the user moves on. Scroll events don't, since the browser scrolls, too. */
const OWN_MOVES = ['wheel', 'touchstart', 'pointerdown', 'keydown'];

/** The room above the section after scrolling, in px. */
const SPACE_ABOVE = 20;

/** Scrolls to one section at a time, once it is expanded and nothing above it is loading. */
export class SectionJumps {
  private jump?: Jump;

  /**
   * Resolves with whether the section was reached, since the user may move on before. If a newer jump
   * replaces this one, the promise never settles.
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

  /** Begins to scroll once the section is ready. Has to be called after each rendering of the sections. */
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

/** The element that scrolls the given one: the page's layout, or the nearest container that overflows. */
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

/** Scrolls to an element within its section: a tile with a set height scrolls by itself. */
function scrollWithin(section: HTMLElement, target: HTMLElement) {
  let box = getScrollParent(target);
  while (section.contains(box)) {
    box.scrollTop = getOffsetTop(box, target);
    box = getScrollParent(box);
  }
}

/** Whether a section is expanded and visible. While the layout is loading, all sections are hidden. */
const isOpen = (section: HTMLElement) =>
  section.checkVisibility() && !section.classList.contains('m-collapsed');

/** Whether a spinner is visible in any section, or in those above the given one. */
const isAnythingLoading = (group: HTMLElement, section?: HTMLElement) =>
  [
    ...group.querySelectorAll(`[${ANCHOR_WIDGET_ATTRIBUTE}] [${Spinner.DATA_LOADING_INDICATOR}]`),
  ].some(
    (spinner) =>
      spinner.checkVisibility() &&
      (!section || section.compareDocumentPosition(spinner) & Node.DOCUMENT_POSITION_PRECEDING),
  );
