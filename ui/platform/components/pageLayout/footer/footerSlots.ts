import type { ReactNode } from 'react';
import { CollapsibleButtonsGroup } from '../../buttonRows/CollapsibleButtonsGroup';
import type { DeclaredActions } from '../pageActions';
import { ExtraRowContent } from './ExtraRowContent';

interface FooterExtraRowProps {
  /** The only screens on which the footer's extra row is shown. By default, all screens show it. */
  mode?: 'mobile' | 'desktop';
  /** Whether the footer's extra row has vertical padding. Only has an effect on phones. */
  hasVerticalPadding?: boolean;
  children?: ReactNode;
}

/** A row above the footer's actions. */
export const FooterExtraRow = (_props: FooterExtraRowProps) => null;

/** The page's actions in its footer. They are only shown on phones, within reach of the thumb. */
export const FooterActions = (_props: DeclaredActions) => null;
FooterActions.FooterIcon = CollapsibleButtonsGroup.CollapsibleIcon;
FooterActions.FooterItem = CollapsibleButtonsGroup.CollapsibleItem;
FooterActions.FooterLink = CollapsibleButtonsGroup.CollapsibleLink;

/**
 * The footer of a page. It is rendered twice, so that one copy stays visible: fields and ids don't belong in
 * it. `PageLayout` reads this component and its parts, which render nothing themselves.
 */
export const Footer = (_props: { children?: ReactNode }) => null;
Footer.ExtraRow = FooterExtraRow;
Footer.ExtraRowContent = ExtraRowContent;
Footer.FooterActions = FooterActions;
