import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { findFocusableItems } from '../../core/dom/focusableItems';
import { onReveal } from '../../core/dom/reveal';
import { JumpToEvents } from '../../core/events/JumpToEvents';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { focusWithoutScroll } from '../../core/scrolling/focusWithoutScroll';
import { layoutScrolling } from '../../core/scrolling/layoutScrolling';
import { Scroll } from '../../core/scrolling/Scroll';
import { getOffsetTop } from '../../core/scrolling/scrollGeometry';
import { findContainer, type JumpOptions, SectionJumps } from './SectionJumps';
import { JUMP_TO_LINK_ID_PREFIX, SECTION_ID_PREFIX } from './sectionConstants';

/** Scrolls to sections and to the messages above them, and focuses the sections' links in the menu. */
export function useSectionJumps({
  count,
  isAllowedOwnScroll,
  open,
}: {
  /** How many sections are shown. */
  count: number;
  isAllowedOwnScroll: boolean;
  open: (index: number) => void;
}) {
  const group = useRef<HTMLDivElement>(null);
  const messages = useRef<HTMLDivElement>(null);
  const menu = useRef<HTMLElement>(null);
  const [jumps] = useState(() => new SectionJumps());
  const findSection = (index: number) =>
    group.current?.querySelector<HTMLElement>(`#${SECTION_ID_PREFIX}${index}`) ?? null;

  // Runs after each rendering, since a section may have been expanded.
  useLayoutEffect(() => jumps.proceed());
  useEffect(() => () => jumps.stop(), [jumps]);

  /** Expands the section around an element, such as an invalid field that is to take the focus. */
  const openAround = useEvent((element: Element) => {
    for (let index = 0; index < count; index++) {
      if (findSection(index)?.contains(element)) open(index);
    }
  });
  useEffect(() => (group.current ? onReveal(group.current, openAround) : undefined), [openAround]);

  const jumpTo = useEvent(async (index: number, options?: JumpOptions) => {
    if (!group.current || !(index >= 0 && index < count)) return;
    open(index);
    const arrival = jumps.start({
      ...options,
      group: group.current,
      findSection: () => findSection(index),
      isAllowedOwnScroll,
    });
    JumpToEvents.collapseJumpToPanel();
    if (await arrival) focusWithoutScroll(findSection(index));
  });

  const scrollToTop = useEvent(() => {
    const element = messages.current;
    if (!element) return;
    const container = findContainer(element, isAllowedOwnScroll);
    if (container.id === '_layout') {
      layoutScrolling.scrollLayoutIntoView({ element, extraSpace: 20 });
      return;
    }
    new Scroll(container).to(
      () => 0,
      () => getOffsetTop(container, element),
    );
  });

  /** Stores the menu's element. When the menu unmounts, its last element stays stored. */
  const setMenu = useEvent((element: HTMLElement | null) => {
    if (element) menu.current = element;
  });
  const focusJumpLink = useEvent((index: number) => {
    const hasLinks = findFocusableItems(menu.current).length > 0;
    if (!hasLinks) JumpToEvents.focusExternalLink();
    else menu.current?.querySelector<HTMLElement>(`#${JUMP_TO_LINK_ID_PREFIX}${index}`)?.focus();
  });

  return { group, messages, setMenu, jumpTo, scrollToTop, focusJumpLink };
}
