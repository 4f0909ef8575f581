import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { Spinner } from '../../../ui/platform/components/display/Spinner';
import { classNames } from '../../../ui/platform/core/dom/domUtils';
import '../../../ui/platform/app/shell/texts';
import './Waiting.css';

interface WaitingProps {
  className?: string;
  children: ReactNode;
}

/**
 * The placeholder of content that is loading. It can't be focused, and appears after a short delay, since
 * content that loads quickly needs none.
 */
export const Waiting = ({ className, children }: WaitingProps) => (
  <div
    className={classNames('site-waiting', className)}
    role="status"
    aria-label={localize('core.loading')}
    {...{ [Spinner.DATA_LOADING_INDICATOR]: '' }}
  >
    <div inert>{children}</div>
  </div>
);

interface BarProps {
  /** The width of the placeholder's bar, in px or with a unit. */
  width?: number | string;
  /** What the placeholder's bar stands for: a line of text, a heading, a button or a pill. */
  kind?: 'text' | 'heading' | 'button' | 'pill';
}

/** A bar in place of a single text or control that is still loading, for use within `Waiting`. */
export const Bar = ({ width, kind = 'text' }: BarProps) => (
  <span className={`site-bar m-${kind}`} style={{ width }} />
);
