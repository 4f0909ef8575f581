import type { ReactNode } from 'react';

const layoutModes = { noShrink: 'noShrink' } as const;

interface MiniSubHeaderItemProps {
  /** The content of an item of the small header, which has to be a single element. */
  children?: ReactNode;
  layoutMode?: keyof typeof layoutModes;
}

/** An item of the small header. `MiniSubHeaderLayout` reads its props and renders them. */
export const MiniSubHeaderItem = (_props: MiniSubHeaderItemProps) => null;
MiniSubHeaderItem.layoutModes = layoutModes;

/** Items at the end of the small header, for a page without actions. */
export const MiniSubHeaderCustomItems = (_props: { children?: ReactNode }) => null;
MiniSubHeaderCustomItems.CustomItem = MiniSubHeaderItem;

interface MiniSubHeaderActionsProps {
  buttons?: ReactNode;
  icons?: ReactNode;
  collapsedChildren?: ReactNode;
}

/** The page's actions in the small header, which stays visible when the page scrolls. */
export const MiniSubHeaderActionsSlot = (_props: MiniSubHeaderActionsProps) => null;
