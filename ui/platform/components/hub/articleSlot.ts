import type { ComponentType } from 'react';

/** A link to a page, to another site, or to an article with advice that belongs to a workplace survey. */
export interface SummaryCardLink {
  linkId: string;
  label: string;
  description?: string;
  /** The address of a page on another site, to which the link leads. */
  externalUrl?: string;
  /** Set if the link refers to an article, which opens in a popup. */
  recentLinkUrl?: string;
  /** The route that the link opens. */
  url: string;
  /** The address of the article's text. */
  ds_alias?: string;
  thumbnail?: string;
  publishedAt?: string;
  tag?: string;
}

/** Loads the popup that shows an article. While `load` isn't set, articles don't open. */
export const articleSlot: {
  load?: () => Promise<{ default: ComponentType<{ selectedArticleLinkData: SummaryCardLink }> }>;
} = {};
