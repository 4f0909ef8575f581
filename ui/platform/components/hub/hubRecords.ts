import type { ReactNode } from 'react';

interface HubLinkTooltip {
  label: string;
  /** A link inside the tooltip, to a page of the client's own origin. */
  link?: { url: string; label: string };
}

export interface HubLinkRecord {
  linkId: string;
  label: string;
  /** The route that the link opens. If it begins with "https", the parent component has to open it. */
  url: string;
  description?: string;
  tooltip?: HubLinkTooltip;
  /** Data for the parent component's `renderCustomLinkAction`. The page of links doesn't read it. */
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
  /** Whether the group is expanded at first on phones, where other groups are collapsed. */
  isOpenAtFirst?: boolean;
}

export interface HubLinkOptions {
  /** Whether each link shows its own description, instead of the groups and categories. */
  showLinkDescriptions?: boolean;
  onClickLink?: (linkId: string) => void;
  /** Renders an element beside each link, instead of the link's tooltip. */
  renderCustomLinkAction?: (link: {
    id: string;
    tooltip?: HubLinkTooltip;
    actions?: unknown;
    /** To be called when the element opens a popover or the like, so that the element stays visible. */
    onOpen: () => void;
    onClose: () => void;
  }) => ReactNode;
}

/** The number of links that a group shows if a button leads to all of them. */
export const HUB_SEE_ALL_LINKS_LIMIT = 8;

/** The number of columns on a page of links, by the minimum width of the page, in px. */
export const HUB_COLUMN_BREAKPOINTS: Readonly<Record<number, number>> = { 0: 1, 1360: 2, 1630: 3 };

export function getHubColumnCount(width: number, breakpoints = HUB_COLUMN_BREAKPOINTS) {
  const passed = Object.keys(breakpoints)
    .map(Number)
    .filter((breakpoint) => breakpoint <= width);
  return breakpoints[Math.max(...passed)] ?? 1;
}

/** The first links of a group. The group's own links precede those of its categories. */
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
