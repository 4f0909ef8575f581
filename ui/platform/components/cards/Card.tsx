import type { HTMLAttributes, ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import './Card.css';

interface CardProps {
  cardClasses?: string;
  /** Attributes of the card's element. They replace the card's own ones. */
  attrs?: HTMLAttributes<HTMLDivElement>;
  children?: ReactNode;
}

/** The frame of classic cards, which is light on every background. New cards use `Card2`. */
export const Card = ({ cardClasses, attrs, children }: CardProps) => (
  <LightBackgroundThemingComp>
    <div className={classNames('card', cardClasses)} {...attrs}>
      {children}
    </div>
  </LightBackgroundThemingComp>
);

interface BarProps {
  /** The left part of the card's header or footer. Rendered only if there are no `children`. */
  alignLeft?: ReactNode;
  alignRight?: ReactNode;
  children?: ReactNode;
}

export const CardHeader = ({
  headerClasses,
  alignLeft,
  alignRight,
  children,
}: BarProps & { headerClasses?: string }) => (
  <div className={classNames('card-header', headerClasses)}>
    {children || (
      <>
        {alignLeft && <div className="card-header-left">{alignLeft}</div>}
        {alignRight && <div className="card-header-right">{alignRight}</div>}
      </>
    )}
  </div>
);

export const CardBody = ({
  bodyClasses,
  children,
}: {
  bodyClasses?: string;
  children?: ReactNode;
}) => <div className={classNames('card-body', bodyClasses)}>{children}</div>;

export const CardFooter = ({
  footerClasses,
  alignLeft,
  alignRight,
  children,
}: BarProps & { footerClasses?: string }) => (
  <div className={classNames('card-footer', footerClasses)}>
    {children || (
      <>
        {alignRight && <div className="buttons-bar">{alignRight}</div>}
        {alignLeft && <div className="control-bar">{alignLeft}</div>}
      </>
    )}
  </div>
);
