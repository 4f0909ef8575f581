/*
 * Provides a wrapper that hands its component the same children, with those of the `Buttons`
 * element sorted by weight. The window's breakpoint is kept as state, so crossing the phone width
 * renders and sorts again. Other children keep their places.
 */
import { cloneElement, isValidElement, type ReactNode, useEffect, useState } from 'react';
import { type WindowBreakpoints, WindowResizeService } from '../../core/dom/WindowResizeService';
import { listChildren } from '../../core/react/listChildren';
import { isSlot } from '../../core/react/slots';
import { wrapper } from '../../core/react/wrapper';
import type { ItemWeight } from '../buttonRows/collapsible/collapsibleConstants';
import { compareButtonWeights } from '../buttonRows/collapsible/compareButtonWeights';
import { Buttons } from './quickActionSlots';

/** Brings the actions into the order of their weights, which differs on phones. */
export const withOrderingActions = () =>
  wrapper('withOrderingActions', ({ children }: { children?: ReactNode }) => {
    // Until the service reports a breakpoint, the order is the one for wider screens.
    const [isMobile, setIsMobile] = useState(false);
    useEffect(() => {
      const follow = (breakpoints: WindowBreakpoints) => setIsMobile(breakpoints.isMobile);
      WindowResizeService.onBreakpointChange(follow);
      return () => WindowResizeService.offBreakpointChange(follow);
    }, []);
    const parts = listChildren(children);
    // Only the first `Buttons` element is sorted.
    const buttons = parts.find((part) => isSlot(part, Buttons));
    if (!buttons) return { children };
    const sorted = listChildren(buttons.props.children).toSorted((first, second) =>
      compareButtonWeights(getWeight(first), getWeight(second), isMobile),
    );
    // Cloning replaces just the children of `Buttons`; its key and other props stay, and so does
    // its position among the parts.
    return {
      children: parts.map((part) =>
        part === buttons ? cloneElement(buttons, undefined, sorted) : part,
      ),
    };
  });

const getWeight = (action: ReactNode) =>
  isValidElement<{ weight?: ItemWeight }>(action) ? action.props.weight : undefined;
