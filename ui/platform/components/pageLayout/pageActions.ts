import type { ReactElement, ReactNode } from 'react';
import { listChildren } from '../../core/react/listChildren';
import { findSlot, isSlot } from '../../core/react/slots';
import { FooterActions } from './footer/footerSlots';
import {
  PageLayoutActionsIcons,
  PageLayoutHeaderActions,
  PageLayoutSuperHeader,
} from './header/headerSlots';

/** What can be done on a page, by how it is drawn. */
export interface PageActions {
  icons: ReactNode[];
  buttons: ReactNode[];
  links: ReactNode[];
  /** These are in the popover however much room there is. */
  collapsedChildren: ReactNode[];
}

/** An element or a list of them each. */
export type DeclaredActions = { [Kind in keyof PageActions]?: ReactNode };

const NO_ACTIONS: PageActions = { icons: [], buttons: [], links: [], collapsedChildren: [] };

const toLists = ({ icons, buttons, links, collapsedChildren }: DeclaredActions): PageActions => ({
  icons: listChildren(icons),
  buttons: listChildren(buttons),
  links: listChildren(links),
  collapsedChildren: listChildren(collapsedChildren),
});

interface HeaderContent {
  children?: ReactNode;
  collapsedChildren?: ReactNode;
}

export function readHeaderActions({ children, collapsedChildren }: HeaderContent): PageActions {
  const declared = findSlot(children, PageLayoutHeaderActions);
  if (declared) return toLists(declared.props);

  // Older pages have their buttons in the header as they are.
  const icons = findSlot(children, PageLayoutActionsIcons)?.props.children;
  const buttons = listChildren(children).filter(
    (child) => !isSlot(child, PageLayoutSuperHeader) && !isSlot(child, PageLayoutActionsIcons),
  );
  return toLists({ icons, buttons, collapsedChildren });
}

/** Of a page without a footer's own actions, those of an older header. */
export function readFooterActions(
  footer: ReactElement<{ children?: ReactNode }> | undefined,
  header: HeaderContent,
): PageActions {
  const declared = findSlot(footer?.props.children, FooterActions);
  if (declared) return toLists(declared.props);
  return findSlot(header.children, PageLayoutHeaderActions)
    ? NO_ACTIONS
    : readHeaderActions(header);
}

/** Links alone are no reason for a footer. */
export const hasFooterActions = ({ icons, buttons, collapsedChildren }: PageActions) =>
  [icons, buttons, collapsedChildren].some(({ length }) => length > 0);

export const hasActions = (actions: PageActions) =>
  hasFooterActions(actions) || actions.links.length > 0;
