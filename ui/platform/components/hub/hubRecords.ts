import type { ReactNode } from 'react';

interface HubLinkTooltip {
  label: string;
  /** A page of the client's own origin. */
  link?: { url: string; label: string };
}

export interface HubLinkRecord {
  linkId: string;
  label: string;
  /** A route; one that begins with "https" is left to the owner. */
  url: string;
  description?: string;
  tooltip?: HubLinkTooltip;
  /** Only the owner's `renderCustomLinkAction` knows what these are. */
  actions?: unknown;
}

export interface HubCategory {
  categoryId: string;
  label: string;
  description?: string;
  links: readonly HubLinkRecord[];
}

export interface HubGroup {
  id: string;
  label: string;
  icon?: string;
  description?: string;
  links?: readonly HubLinkRecord[];
  categories?: readonly HubCategory[];
  /** On phones, where other groups open by a press. */
  isOpenAtFirst?: boolean;
}

/** What all links of a hub have in common. */
export interface HubLinkOptions {
  /** Each link has its own description, in place of the groups and categories. */
  showLinkDescriptions?: boolean;
  onClickLink?: (linkId: string) => void;
  /** Draws something beside each link, in place of its tooltip. */
  renderCustomLinkAction?: (link: {
    id: string;
    tooltip?: HubLinkTooltip;
    actions?: unknown;
    /** Tell the link whether the action is open, which keeps it in sight. */
    onOpen: () => void;
    onClose: () => void;
  }) => ReactNode;
}

/** How many links of a group are shown when there is a view of all. */
export const HUB_SEE_ALL_LINKS_LIMIT = 8;

/** The number of columns, by the least width that it needs, in px. */
export const HUB_COLUMN_BREAKPOINTS: Readonly<Record<number, number>> = { 0: 1, 1360: 2, 1630: 3 };

export function getHubColumnCount(width: number, breakpoints = HUB_COLUMN_BREAKPOINTS) {
  const passed = Object.keys(breakpoints)
    .map(Number)
    .filter((breakpoint) => breakpoint <= width);
  return breakpoints[Math.max(...passed)] ?? 1;
}

/** The first links of a group, its own before those of its categories. */
export function shortenGroup(group: HubGroup, limit: number) {
  let room = limit;
  const take = (links: readonly HubLinkRecord[]) => {
    const taken = links.slice(0, room);
    room -= links.length;
    return taken;
  };
  const links = take(group.links ?? []);
  const categories = (group.categories ?? []).flatMap((category) =>
    room > 0 ? { ...category, links: take(category.links) } : [],
  );
  return { links, categories, isShortened: room <= 0 };
}
