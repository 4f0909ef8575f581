import type { ComponentType } from 'react';

/** A link that can refer to an article of the workplace survey. */
export interface SummaryCardLink {
  linkId: string;
  label: string;
  description?: string;
  /** A page of another site. */
  externalUrl?: string;
  /** Only set for articles. */
  recentLinkUrl?: string;
  /** A route. */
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
