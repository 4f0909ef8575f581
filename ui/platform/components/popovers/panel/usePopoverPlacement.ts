import { type ReactNode, type RefObject, useEffect, useLayoutEffect } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import {
  fitsBesideAnchor,
  type PlacementOptions,
  type PopoverElements,
  placePopover,
} from './placePopover';

export interface PopoverPlacementOptions extends PlacementOptions {
  /** What the popover stands beside. */
  relativeTo?: Element | null;
  /** A part of the anchor, such as its arrow, that the content centres on and its notch points at. */
  supportingRelativeTo?: Element | null;
  /** Asks for some px around the content when its room is measured. */
  isIncludePaddings?: boolean;
  /** Content without room scrolls beside its anchor, and never turns into a popup. */
  isScrollLargeContent?: boolean;
  /** Looks for a new place, or updates the popup, when the children change. */
  isPopupShouldUpdateOnChildrenChange?: boolean;
  children?: ReactNode;
}

interface Placement {
  contentRef: RefObject<HTMLElement | null>;
  wrapperRef: RefObject<HTMLElement | null>;
  /** For when `relativeTo` isn't given. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of these asks for a new place.
  useLayoutEffect(place, [relativeTo, supportingRelativeTo, watchedChildren]);

  // What was typed into content would be lost if it became a popup while it grows.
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
    // An anchor in a sticky header stays while the page scrolls away under it.
    document.addEventListener('scroll', followSoon);
    // An on-screen keyboard that comes or goes doesn't close every popover.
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
