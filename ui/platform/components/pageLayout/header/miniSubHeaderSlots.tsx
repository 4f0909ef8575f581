import type { ReactNode } from 'react';

const layoutModes = { noShrink: 'noShrink' } as const;

interface MiniSubHeaderItemProps {
  /** One element. */
  children?: ReactNode;
  layoutMode?: keyof typeof layoutModes;
}

/** Something in the small header; this and the next two draw nothing themselves. */
export const MiniSubHeaderItem = (_props: MiniSubHeaderItemProps) => null;
MiniSubHeaderItem.layoutModes = layoutModes;

/** What stands at the end of the small header of a page without actions. */
export const MiniSubHeaderCustomItems = (_props: { children?: ReactNode }) => null;
MiniSubHeaderCustomItems.CustomItem = MiniSubHeaderItem;

interface MiniSubHeaderActionsProps {
  buttons?: ReactNode;
  icons?: ReactNode;
  collapsedChildren?: ReactNode;
}

/** What can be done, also when the page's own header has gone. */
export const MiniSubHeaderActionsSlot = (_props: MiniSubHeaderActionsProps) => null;
