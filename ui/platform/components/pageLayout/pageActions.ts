import type { ReactElement, ReactNode } from 'react';
import { listChildren } from '../../core/react/listChildren';
import { findSlot, isSlot } from '../../core/react/slots';
import { FooterActions } from './footer/footerSlots';
import {
  PageLayoutActionsIcons,
  PageLayoutHeaderActions,
  PageLayoutSuperHeader,
} from './header/headerSlots';

/** The actions of a page, grouped by how they are rendered. */
export interface PageActions {
  icons: ReactNode[];
  buttons: ReactNode[];
  links: ReactNode[];
  /** Actions that are always in the popover at the end of the other actions, however much room there is. */
  collapsedChildren: ReactNode[];
}

/** A page's actions as the page declares them: a single element or a list for each group. */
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

  // Without `HeaderActions`, as on older pages, the buttons stand directly in the header.
  const icons = findSlot(children, PageLayoutActionsIcons)?.props.children;
  const buttons = listChildren(children).filter(
    (child) => !isSlot(child, PageLayoutSuperHeader) && !isSlot(child, PageLayoutActionsIcons),
  );
  return toLists({ icons, buttons, collapsedChildren });
}

/** The actions in the page's footer. If the footer has none, those in the header of an older page. */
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

/** A page whose only actions are links needs no footer. */
export const hasFooterActions = ({ icons, buttons, collapsedChildren }: PageActions) =>
  [icons, buttons, collapsedChildren].some(({ length }) => length > 0);

export const hasActions = (actions: PageActions) =>
  hasFooterActions(actions) || actions.links.length > 0;
