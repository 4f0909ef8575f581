import type { ReactNode } from 'react';
import { CollapsibleButtonsGroup } from '../../buttonRows/CollapsibleButtonsGroup';
import type { DeclaredActions } from '../pageActions';
import { ExtraRowContent } from './ExtraRowContent';

interface FooterExtraRowProps {
  /** Where the row is shown; everywhere without it. */
  mode?: 'mobile' | 'desktop';
  /** Counts on phones. */
  hasVerticalPadding?: boolean;
  children?: ReactNode;
}

/** A row above the footer's actions. */
export const FooterExtraRow = (_props: FooterExtraRowProps) => null;

/** What can be done on the page, under the thumb. */
export const FooterActions = (_props: DeclaredActions) => null;
FooterActions.FooterIcon = CollapsibleButtonsGroup.CollapsibleIcon;
FooterActions.FooterItem = CollapsibleButtonsGroup.CollapsibleItem;
FooterActions.FooterLink = CollapsibleButtonsGroup.CollapsibleLink;

/**
 * The end of a page. It is drawn twice, once to stay in sight: neither fields nor ids belong in it. The
 * frame reads it, and what is in it; they draw nothing themselves.
 */
export const Footer = (_props: { children?: ReactNode }) => null;
Footer.ExtraRow = FooterExtraRow;
Footer.ExtraRowContent = ExtraRowContent;
Footer.FooterActions = FooterActions;
