import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import './PageNotice.css';

export interface PageNoticeProps {
  title?: string;
  children: ReactNode;
  buttons?: ReactNode;
  className?: string;
}

/** The layout of what stands in place of a page, or of a large part of it. */
export const PageNotice = ({
  picture,
  role,
  title,
  children,
  buttons,
  className,
}: PageNoticeProps & { picture: ReactNode; role?: string }) => (
  <div className={classNames('c-page-notice', useBackgroundModifiers(), className)} role={role}>
    {picture}
    {title && <h2>{title}</h2>}
    <div className="c-page-notice__text">{children}</div>
    {buttons && <div className="c-page-notice__buttons">{buttons}</div>}
  </div>
);
