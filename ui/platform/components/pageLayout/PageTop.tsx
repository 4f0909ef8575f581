/*
 * Chooses the surface for the top of a page. With the SVG styling, the header and the bars share
 * one decorated surface with dark theming. Otherwise at most the header gets that theming, and the
 * bars stay outside it.
 */
import type { ReactNode } from 'react';
import { hasNewLook } from '../../core/user/companyLook';
import { isDarkColor } from '../../runtime/theme/colorUtils';
import { PAGE_LAYOUT_CONSTANTS } from '../tabs/pageLayoutConstants';
import { DarkBackgroundThemingComp } from '../theming/themeSurfaces';
import { useCurrentTheme } from '../theming/useCurrentTheme';
import { HeaderDecoration } from './header/HeaderDecoration';
import type { PageFrame } from './header/PageLayoutSubHeader';

const { APPEARANCE, STYLING } = PAGE_LAYOUT_CONSTANTS;

interface PageTopProps extends PageFrame {
  header: ReactNode;
  subHeaders: ReactNode;
}

/** The header and the bars above a page's content, on the background that the page's styling requires. */
export function PageTop({ header, subHeaders, styling, appearance }: PageTopProps) {
  // Read before the early return, because React needs the same hooks in the same order when
  // `styling` changes.
  const brandColor = useCurrentTheme().header?.bgBrandColor;
  if (styling === STYLING.SVG_BACKGROUND) {
    return (
      <DarkBackgroundThemingComp>
        <div className="l-page-layout-svg-header">
          <div className="l-page-layout-svg-header__background">
            <HeaderDecoration />
          </div>
          {header}
          {subHeaders}
        </div>
      </DarkBackgroundThemingComp>
    );
  }
  // All three conditions must hold: a dashboard with a light brand colour, for example, gets its
  // header without the dark theming.
  const isOnBrand = hasNewLook() && appearance === APPEARANCE.DASHBOARD && isDarkColor(brandColor);
  return (
    <>
      {isOnBrand ? <DarkBackgroundThemingComp>{header}</DarkBackgroundThemingComp> : header}
      {subHeaders}
    </>
  );
}
