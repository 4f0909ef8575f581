/*
 * Gives the owner of a form a handle for scrolling to the top, to a widget or to a group inside
 * one. An open target is scrolled to at once. A request for a collapsed group is kept in
 * `waiting`, and the hook doesn't expand the group itself. After each rendering it checks whether
 * the model now has the group expanded, then scrolls and resolves the promise.
 */
import { type Ref, type RefObject, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { AnchorLinksLayoutHandle } from '../../components/sections/AnchorLinksLayout';
import type { JumpOptions } from '../../components/sections/SectionJumps';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { FormModel } from '../../forms/FormModel';
import type { FormNode } from '../../forms/pageModel';
import type { AnyWidgetNode } from './useFluentFormWidgets';
import type { GroupHandle } from './viewContract';

interface ScrollTarget {
  widgetName?: string;
  groupName?: string;
  scrollingConfig?: JumpOptions;
}

export interface FluentFormHandle {
  scrollToTop(): void;
  /** If the target is a collapsed group, waits until the caller has expanded the group. */
  scrollToWidget(target: ScrollTarget): Promise<void>;
}

interface ScrollOptions {
  fluentFormModel: FormNode;
  visibleWidgets: readonly AnyWidgetNode[];
  layoutRef: RefObject<AnchorLinksLayoutHandle | null>;
  getWidgetGroupRef: (target: ScrollTarget) => { current: GroupHandle | null } | undefined;
  handleRef?: Ref<FluentFormHandle>;
}

export function useScrollToWidget({
  fluentFormModel,
  visibleWidgets,
  layoutRef,
  getWidgetGroupRef,
  handleRef,
}: ScrollOptions) {
  // Holds one request at most. It is a ref because storing a request must not cause a rendering.
  const waiting = useRef<{ target: ScrollTarget; resolve: (scrolled?: Promise<void>) => void }>(
    undefined,
  );

  // A group that the form doesn't contain counts as open, so a request for it doesn't wait for an
  // expansion that can't come.
  const isOpen = ({ groupName }: ScrollTarget) => {
    const group = groupName && new FormModel(fluentFormModel).getChild(groupName);
    return !group || Boolean(group.getProp('_display.isExpanded'));
  };
  const scroll = ({ widgetName, groupName, scrollingConfig }: ScrollTarget) => {
    const group = groupName ? getWidgetGroupRef({ widgetName, groupName }) : undefined;
    const position = visibleWidgets.findIndex(({ name }) => name === widgetName);
    const options = { ...scrollingConfig, widgetName, groupName, elemWithinItemRef: group };
    // Without a mounted layout the promise resolves at once.
    const scrolled = layoutRef.current?.scrollToItem(position, options) ?? Promise.resolve();
    // Highlights the group once scrolling has succeeded. The empty handler covers a failure on
    // this branch only; the returned `scrolled` still passes it on to the caller.
    scrolled.then(
      () => group?.current?.setSectionToHighlight?.(),
      () => {},
    );
    return scrolled;
  };

  const scrollToWidget = useEvent((target: ScrollTarget) => {
    if (isOpen(target)) return scroll(target);
    // Resolves the previous request to scroll, since a new one replaces it.
    waiting.current?.resolve();
    return new Promise<void>((resolve) => {
      waiting.current = { target, resolve };
    });
  });
  useLayoutEffect(() => {
    const { target, resolve } = waiting.current ?? {};
    if (!target || !isOpen(target)) return;
    // Cleared before scrolling, so that a rendering in the meantime doesn't start the same scroll
    // again.
    waiting.current = undefined;
    // The waiting promise resolves even if scrolling fails, unlike that of a direct scroll, which
    // rejects.
    scroll(target)
      .finally(() => resolve?.())
      .catch(() => {});
  });

  useImperativeHandle(
    handleRef,
    () => ({ scrollToTop: () => layoutRef.current?.scrollToTop(), scrollToWidget }),
    [layoutRef, scrollToWidget],
  );
}
