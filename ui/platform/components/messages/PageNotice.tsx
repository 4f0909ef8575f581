import type { ReactNode, Ref } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import './PageNotice.css';

export interface PageNoticeProps {
  title?: string;
  /** Explains the notice's title, or says what to do. */
  children?: ReactNode;
  buttons?: ReactNode;
  className?: string;
}

/** The layout of notices that replace a page, or a large part of it. */
export const PageNotice = ({
  picture,
  role,
  title,
  children,
  buttons,
  className,
  wordsRef,
}: PageNoticeProps & { picture: ReactNode; role?: string; wordsRef?: Ref<HTMLDivElement> }) => (
  <div className={classNames('c-page-notice', useBackgroundModifiers(), className)} role={role}>
    {picture}
    <div ref={wordsRef} className="c-page-notice__words">
      {title && <h2>{title}</h2>}
      {children && <div className="c-page-notice__text">{children}</div>}
    </div>
    {buttons && <div className="c-page-notice__buttons">{buttons}</div>}
  </div>
);
