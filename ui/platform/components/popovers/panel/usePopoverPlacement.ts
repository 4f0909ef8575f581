import { type ReactNode, type RefObject, useEffect, useLayoutEffect } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import {
  fitsBesideAnchor,
  type PlacementOptions,
  type PopoverElements,
  placePopover,
} from './placePopover';

export interface PopoverPlacementOptions extends PlacementOptions {
  /** The anchor, beside which the popover is placed. */
  relativeTo?: Element | null;
  /** A part of the anchor, such as its arrow, that the content centres on and its notch points at. */
  supportingRelativeTo?: Element | null;
  /** Whether the popover needs some px around it to fit beside its anchor. */
  isIncludePaddings?: boolean;
  /** Whether a popover without room scrolls beside its anchor, instead of being shown as a popup. */
  isScrollLargeContent?: boolean;
  /** Whether the popover, or the popup that replaces it, adapts to changes of the children. */
  isPopupShouldUpdateOnChildrenChange?: boolean;
  children?: ReactNode;
}

interface Placement {
  contentRef: RefObject<HTMLElement | null>;
  wrapperRef: RefObject<HTMLElement | null>;
  /** Returns the popover's anchor if `relativeTo` isn't set. */
  getDefaultAnchor: () => Element | null | undefined;
  onPlaced: () => void;
  onNoRoom: () => void;
}

/** Places an open popover before it is painted, and again when its content changes its size. */
export function usePopoverPlacement(
  { contentRef, wrapperRef, getDefaultAnchor, onPlaced, onNoRoom }: Placement,
  options: PopoverPlacementOptions,
) {
  const { relativeTo, supportingRelativeTo, isScrollLargeContent } = options;
  const getElements = (): PopoverElements | undefined => {
    const anchor = relativeTo ?? getDefaultAnchor();
    const { current: content } = contentRef;
    const { current: wrapper } = wrapperRef;
    if (!content || !wrapper || !anchor) return undefined;
    return { content, wrapper, anchor, supporting: supportingRelativeTo };
  };

  const place = useEvent(() => {
    const elements = getElements();
    if (!elements) return;
    if (!isScrollLargeContent && !fitsBesideAnchor(elements, options)) {
      onNoRoom();
      return;
    }
    placePopover(elements, options);
    onPlaced();
  });
  const watchedChildren = options.isPopupShouldUpdateOnChildrenChange && options.children;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the popover's position depends on these values.
  useLayoutEffect(place, [relativeTo, supportingRelativeTo, watchedChildren]);

  // Moves a growing popover even if there is too little room. As a popup, it would lose typed text.
  const follow = useEvent(() => {
    const elements = getElements();
    if (elements) placePopover(elements, options);
  });
  useEffect(() => {
    const content = contentRef.current;
    if (!content) return undefined;
    let frame = 0;
    const followSoon = () => {
      cancelAnimationFrame(frame);
      frame = requestAnimationFrame(follow);
    };
    const observer = new ResizeObserver(followSoon);
    observer.observe(content);
    // Follows an anchor in a sticky header, which doesn't scroll with the page.
    document.addEventListener('scroll', followSoon);
    // Places the popover again if it stays open when an on-screen keyboard appears or disappears.
    window.addEventListener('resize', followSoon);
    return () => {
      cancelAnimationFrame(frame);
      observer.disconnect();
      document.removeEventListener('scroll', followSoon);
      window.removeEventListener('resize', followSoon);
    };
  }, [contentRef, follow]);
  return place;
}
