/*
 * Turns the slots of a page's footer into the rows of `FooterLayout`, once for the footer at the
 * page's end and once for the copy that stays visible. Both get the same elements and the same
 * scroll model. Since `FooterLayout` draws the scrollbar only in the copy, the other footer
 * doesn't subscribe to the model.
 */
import type { ReactElement, ReactNode } from 'react';
import { listChildren } from '../../../core/react/listChildren';
import { isSlot } from '../../../core/react/slots';
import type { ScrollModel } from '../ScrollModel';
import { FooterLayout } from './FooterLayout';
import { FooterScrollingRow } from './FooterScrollingRow';
import { Footer, FooterExtraRow } from './footerSlots';

type FooterElement = ReactElement<{ children?: ReactNode }>;

interface PageLayoutFooterProps {
  footer?: FooterElement;
  scrollModel?: ScrollModel;
  isPortal?: boolean;
  /** The page's actions. */
  children?: ReactNode;
}

export function PageLayoutFooter({
  footer,
  scrollModel,
  isPortal,
  children,
}: PageLayoutFooterProps) {
  // Other children of the footer are skipped here; the actions come separately, through
  // `children`.
  const rows = listChildren(footer?.props.children).filter((row) => isSlot(row, FooterExtraRow));
  // Called without a mode, it finds the row that has no `mode`, which is the one for phones and
  // desktops alike. If two rows have the same mode, the first is used.
  const findRow = (mode?: string) => rows.find(({ props }) => props.mode === mode);
  return (
    <FooterLayout
      isPortal={isPortal}
      mainRow={children}
      scrollingRowDesktop={<FooterScrollingRow scrollModel={scrollModel} />}
      extraRowMobile={findRow('mobile')}
      extraRowDesktop={findRow('desktop')}
      extraRowMobileAndDesktop={findRow()}
    />
  );
}
PageLayoutFooter.Footer = Footer;

interface PageLayoutFooterWrapperProps {
  footer?: FooterElement;
  /**
   * Rendered in both footers, so a component in it can mount twice, with separate state in each.
   */
  actions?: ReactNode;
  scrollModel?: ScrollModel;
}

/** The footer at the end of the page, and its copy that stays visible. */
export const PageLayoutFooterWrapper = ({
  footer,
  actions,
  scrollModel,
}: PageLayoutFooterWrapperProps) => (
  <div className="l-page-layout-footer">
    <PageLayoutFooter footer={footer} scrollModel={scrollModel}>
      {actions}
    </PageLayoutFooter>
    <PageLayoutFooter footer={footer} scrollModel={scrollModel} isPortal>
      {actions}
    </PageLayoutFooter>
  </div>
);
