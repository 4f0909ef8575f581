import type { ComponentType } from 'react';

/** A link that may stand for an article of the workplace survey. */
export interface SummaryCardLink {
  linkId: string;
  label: string;
  description?: string;
  /** A page of another site. */
  externalUrl?: string;
  /** Marks an article. */
  recentLinkUrl?: string;
  /** A route. */
  url: string;
  /** The address of the article's text. */
  ds_alias?: string;
  thumbnail?: string;
  publishedAt?: string;
  tag?: string;
}

/** The popup with an article, filled in by the part that has it. Without it none opens. */
export const articleSlot: {
  load?: () => Promise<{ default: ComponentType<{ selectedArticleLinkData: SummaryCardLink }> }>;
} = {};
