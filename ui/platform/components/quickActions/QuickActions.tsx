/*
 * Sorts the actions by weight, then divides them between wide buttons and a menu. The ordering
 * wrapper runs first and hands on children whose `Buttons` element holds the sorted actions. The
 * inner component then cuts that list at the limit, so weight decides which actions stay visible.
 * Content of the custom section is neither sorted nor counted.
 */
import { localize } from '@tovu/i18n';
import { cloneElement, isValidElement, type ReactNode, useEffect, useState } from 'react';
import { type WindowBreakpoints, WindowResizeService } from '../../core/dom/WindowResizeService';
import { listChildren } from '../../core/react/listChildren';
import { findSlot, isSlot } from '../../core/react/slots';
import { wrapper } from '../../core/react/wrapper';
import type { ItemWeight } from '../buttonRows/collapsible/collapsibleConstants';
import { compareButtonWeights } from '../buttonRows/collapsible/compareButtonWeights';
import { listCollapsedEntries } from '../buttonRows/collapsible/listCollapsedEntries';
import {
  type CollapsibleDescriptor,
  normalizeCollapsibleChildren,
} from '../buttonRows/collapsible/normalizeCollapsibleChildren';
import { ActionsPopover } from '../popovers/menus/ActionsPopover';
import { QuickActionsList } from './QuickActionsList';
import { Buttons, CustomSection } from './quickActionSlots';
import '../buttons/texts';
import './QuickActions.css';

/** Sorts the quick actions by weight, which may differ on phones. */
const withOrderingActions = () =>
  wrapper('withOrderingActions', ({ children }: { children?: ReactNode }) => {
    const [isMobile, setIsMobile] = useState(false);
    // Subscribes once per mounted component. The cleanup must pass the same `follow` function, or
    // the listener would outlive the component.
    useEffect(() => {
      const follow = (breakpoints: WindowBreakpoints) => setIsMobile(breakpoints.isMobile);
      WindowResizeService.onBreakpointChange(follow);
      return () => WindowResizeService.offBreakpointChange(follow);
    }, []);
    const parts = listChildren(children);
    const buttons = parts.find((part) => isSlot(part, Buttons));
    // Without a `Buttons` element there is nothing to sort, and the children pass through
    // unchanged.
    if (!buttons) return { children };
    // `toSorted` returns a new array, so the children that React owns aren't changed.
    const sorted = listChildren(buttons.props.children).toSorted((first, second) =>
      compareButtonWeights(getWeight(first), getWeight(second), isMobile),
    );
    return {
      children: parts.map((part) =>
        part === buttons ? cloneElement(buttons, undefined, sorted) : part,
      ),
    };
  });

/**
 * Text and other non-elements have no props, so they count as having no weight.
 */
const getWeight = (action: ReactNode) =>
  isValidElement<{ weight?: ItemWeight }>(action) ? action.props.weight : undefined;

export const QUICK_ACTIONS_MAX_VISIBLE = 6;

interface QuickActionsProps {
  /** One `Buttons` element with the actions, and at most one `CustomSection`. */
  children?: ReactNode;
  /** How many of the quick actions are buttons; the others wait in a menu. */
  maximumVisible?: number;
  /**
   * Overrides `maximumVisible`: all actions are buttons, and there is no menu.
   */
  isShowAll?: boolean;
}

function OrderedActions({
  children,
  maximumVisible = QUICK_ACTIONS_MAX_VISIBLE,
  isShowAll = false,
}: QuickActionsProps) {
  const actions = listChildren(findSlot(children, Buttons)?.props.children);
  const custom = listChildren(findSlot(children, CustomSection)?.props.children);
  // A negative number, a fraction, NaN or Infinity means no limit. Without the check, -1 would
  // make `slice` cut off the last action.
  const isLimited = !isShowAll && Number.isInteger(maximumVisible) && maximumVisible >= 0;
  const shown = isLimited ? actions.slice(0, maximumVisible) : actions;
  // Starts where the buttons end, so no action is lost or doubled: with 8 actions and a limit of
  // 6, this is `slice(6)`, the last two. With a limit of 10 it is empty.
  const others = actions.slice(shown.length);
  // Tests `actions` rather than `shown`, because with a limit of 0 the menu must still appear.
  if (!custom.length && !actions.length) return null;
  return (
    <div className="l-quick-actions">
      {custom.length > 0 && <QuickActionsCustomSection>{custom}</QuickActionsCustomSection>}
      {shown.length > 0 && <QuickActionsList>{shown}</QuickActionsList>}
      {others.length > 0 && (
        <div className="l-quick-actions__popover">
          <ActionsPopover label={localize('core.moreActions')} iconClasses="icon-field-dpd">
            {listCollapsedEntries([], toMenuItems(others))}
          </ActionsPopover>
        </div>
      )}
    </div>
  );
}
OrderedActions.displayName = 'QuickActions';

const QuickActionsCustomSection = ({ children }: { children?: ReactNode }) => (
  <div className="l-quick-actions__custom-section">{children}</div>
);

/**
 * The callback returns each descriptor as it is, so the menu items don't get the look of the wide
 * buttons.
 */
const toMenuItems = (actions: ReactNode) =>
  normalizeCollapsibleChildren(
    actions,
    (item): CollapsibleDescriptor => item,
    'COLLAPSED_CHILDREN',
  );

/** The actions that users need most, as wide buttons below one another. */
export const QuickActions = withOrderingActions()(
  Object.assign(OrderedActions, { Buttons, CustomSection }),
);
