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
 * The shape of what is on its way. It appears a moment later, since what comes at once needs no stand-in,
 * and takes no focus.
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
  /** In px, or with a unit. */
  width?: number | string;
  /** Stands for a line of text, a heading, a button or a pill. */
  kind?: 'text' | 'heading' | 'button' | 'pill';
}

/** Stands for one thing that isn't known yet, within `Waiting`. */
export const Bar = ({ width, kind = 'text' }: BarProps) => (
  <span className={`site-bar m-${kind}`} style={{ width }} />
);
