import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { CardLayout } from './CardLayout';

interface PivotCardProps {
  renderActions?: () => ReactNode;
  children?: ReactNode;
  /** A hidden card stays mounted, so that the pivot table keeps its settings. */
  isVisible?: boolean;
  className?: string;
  isBodyFullSize?: boolean;
}

/** The frame of a pivot table. */
export const PivotCard = ({
  renderActions,
  children,
  isVisible = true,
  className,
  isBodyFullSize,
}: PivotCardProps) => (
  <CardLayout
    className={classNames(
      className,
      !isVisible && 'hidden',
      'c-pivot-card',
      isBodyFullSize && 'm-full-size',
    )}
    actions={renderActions?.()}
    isBodyFullSize={isBodyFullSize}
  >
    {children}
  </CardLayout>
);
