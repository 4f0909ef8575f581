/*
 * Renders an alert box with an icon and the given text, plus a heading and a row of buttons where
 * the caller supplies them.
 */
import type { ReactNode } from 'react';
import { Icon } from '../../../components/icons/Icon';
import { classNames } from '../../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import './FailureNotice.css';

interface FailureNoticeProps {
  /**
   * An empty string counts as no title, so no empty heading appears.
   */
  title?: string;
  /** What happened, and what to do. */
  children: ReactNode;
  /**
   * Handlers belong to the caller's buttons; the notice just places them.
   */
  buttons?: ReactNode;
}

/** Stands in place of a page that doesn't come. */
export const FailureNotice = ({ title, children, buttons }: FailureNoticeProps) => (
  <div className={classNames('c-failure-notice', useBackgroundModifiers())} role="alert">
    <span className="c-failure-notice__icon">
      <Icon icon="icon-exception" />
    </span>
    {title && <h2>{title}</h2>}
    <div className="c-failure-notice__text">{children}</div>
    {buttons && <div className="c-failure-notice__buttons">{buttons}</div>}
  </div>
);
