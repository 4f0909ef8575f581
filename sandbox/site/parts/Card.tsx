import type { ReactNode } from 'react';
import { classNames } from '../../../ui/platform/core/dom/domUtils';
import { useRandomId } from '../../../ui/platform/core/react/hooks/useRandomId';
import './Card.css';

interface CardProps {
  /** A card without one is a plain surface. */
  title?: string;
  /** Stands beside the title. */
  extra?: ReactNode;
  className?: string;
  children: ReactNode;
}

export function Card({ title, extra, className, children }: CardProps) {
  const id = `card-${useRandomId()}`;
  if (!title) return <div className={classNames('site-card', className)}>{children}</div>;
  return (
    <section className={classNames('site-card', className)} aria-labelledby={id}>
      <div className="site-card__head">
        <h2 id={id}>{title}</h2>
        {extra}
      </div>
      {children}
    </section>
  );
}
