/*
 * Arranges the rows of a page's footer and puts them either where the component stands or, for the
 * copy with `isPortal`, into an element elsewhere in the document. The scrollbar's row appears
 * only in that copy. Below it come the extra rows and then the row with the actions. Extra rows
 * arrive as elements whose props are read here, and `PageFooterRow` draws their children.
 */
import type { ReactElement, ReactNode } from 'react';
import { useState } from 'react';
import { createPortal } from 'react-dom';
import { classNames } from '../../../core/dom/domUtils';
import { PAGE_FOOTER_ID } from '../../../core/UiConstants';
import { hasNewLook } from '../../../core/user/companyLook';
import { useColorModeModifier } from '../../colorMode/ColorMode';
import { PAGE_LAYOUT_CONSTANTS } from '../../tabs/pageLayoutConstants';
import type { FooterExtraRow } from './footerSlots';
import { PageFooterRow } from './PageFooterRow';
import './PageLayoutFooter.css';

type ExtraRow = ReactElement<Parameters<typeof FooterExtraRow>[0]>;

interface FooterLayoutProps {
  /** The footer's row with the page's actions. */
  mainRow?: ReactNode;
  scrollingRowDesktop?: ReactNode;
  /**
   * The vertical padding is dropped only if `hasVerticalPadding` is exactly false, so a row that
   * omits the prop keeps its padding.
   */
  extraRowMobile?: ExtraRow;
  extraRowDesktop?: ExtraRow;
  /**
   * Excludes the other two: together with either of them, the footer logs an error and renders
   * nothing.
   */
  extraRowMobileAndDesktop?: ExtraRow;
  wrapperClasses?: string;
  /** Whether this is the copy of the footer that stays visible at the lower edge of the window. */
  isPortal?: boolean;
}

/** A page's footer: the one at the page's end, or its copy that is always visible. */
export function FooterLayout({
  mainRow,
  scrollingRowDesktop,
  extraRowMobile,
  extraRowDesktop,
  extraRowMobileAndDesktop,
  wrapperClasses,
  isPortal = false,
}: FooterLayoutProps) {
  // Looked up once, on the first render, so the element must already be in the document. If it
  // isn't, the copy stays empty until it mounts again.
  const [place] = useState(() => document.getElementById(PAGE_FOOTER_ID));
  const colorMode = useColorModeModifier();
  if (extraRowMobileAndDesktop && (extraRowMobile || extraRowDesktop)) {
    console.error('Unsupportable configuration of footer');
    return null;
  }
  const { EXTRA_ROW_IDS, FIXED_EXTRA_ROW_IDS } = PAGE_LAYOUT_CONSTANTS;
  // Both copies can be in the document at once, so their rows need different ids. `noteExtraRow`
  // finds the mobile rows by these ids. A row for both modes gets no id and isn't noted.
  const ids = isPortal ? FIXED_EXTRA_ROW_IDS : EXTRA_ROW_IDS;
  const footer = (
    <div
      className={classNames(
        'c-page-footer',
        wrapperClasses,
        hasNewLook() && 'm-page-layout-footer',
      )}
    >
      {isPortal && scrollingRowDesktop && (
        <div className="c-page-footer__visible">
          <PageFooterRow
            modifiers={classNames(colorMode, 'm-scrolling-row', 'm-small-padding-desktop')}
          >
            {scrollingRowDesktop}
          </PageFooterRow>
        </div>
      )}
      <div className="c-page-footer__dynamic">
        {extraRowMobile && (
          <PageFooterRow
            id={ids.MOBILE}
            modifiers={classNames(
              colorMode,
              'm-extra-row only-mobile',
              extraRowMobile.props.hasVerticalPadding === false && 'm-no-vertical-paddings',
            )}
          >
            {extraRowMobile.props.children}
          </PageFooterRow>
        )}
        {extraRowDesktop && (
          <PageFooterRow
            id={ids.DESKTOP}
            modifiers={classNames(colorMode, 'm-extra-row only-desktop')}
          >
            {extraRowDesktop.props.children}
          </PageFooterRow>
        )}
        {extraRowMobileAndDesktop && (
          <PageFooterRow modifiers={classNames(colorMode, 'm-extra-row')}>
            {extraRowMobileAndDesktop.props.children}
          </PageFooterRow>
        )}
        {mainRow && <PageFooterRow modifiers={colorMode}>{mainRow}</PageFooterRow>}
      </div>
    </div>
  );
  // A portal keeps its place in React's component tree, so the page's contexts reach the copy too.
  if (!isPortal) return footer;
  return place && createPortal(footer, place);
}
