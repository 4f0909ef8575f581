import { cloneElement, isValidElement, type ReactNode } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { PAGE_LAYOUT_CONSTANTS } from '../../tabs/pageLayoutConstants';
import type { PageFrame } from './PageLayoutSubHeader';

interface SubHeaderLayoutProps extends PageFrame {
  leftCell?: ReactNode;
  /** Content at the end of the bar with the page's tabs, shown in wide windows only. */
  rightCell?: ReactNode;
}

/** A bar with a page's tabs, and with other content at its end. */
export function SubHeaderLayout({
  leftCell,
  rightCell,
  appearance,
  styling,
}: SubHeaderLayoutProps) {
  if (!leftCell && !rightCell) {
    throw new Error(
      'At least one cell should be populated with content in SubHeaderLayout component.',
    );
  }
  const isDashboard = appearance === PAGE_LAYOUT_CONSTANTS.APPEARANCE.DASHBOARD;
  const isComponent = isValidElement<PageFrame>(leftCell) && typeof leftCell.type !== 'string';
  return (
    <div className="c-sub-header-layout">
      <div className={classNames('c-sub-header-layout__left-cell', isDashboard && 'm-dashboard')}>
        {isComponent ? cloneElement(leftCell, { appearance, styling }) : leftCell}
      </div>
      {rightCell && <div className="c-sub-header-layout__right-cell only-desktop">{rightCell}</div>}
    </div>
  );
}
