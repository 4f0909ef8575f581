import type { HTMLAttributes, ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import './Card.css';

interface CardProps {
  cardClasses?: string;
  /** Further attributes, which win over the card's own. */
  attrs?: HTMLAttributes<HTMLDivElement>;
  children?: ReactNode;
}

/** The frame of the older cards, a light one on every surface; new ones are `Card2`. */
export const Card = ({ cardClasses, attrs, children }: CardProps) => (
  <LightBackgroundThemingComp>
    <div className={classNames('card', cardClasses)} {...attrs}>
      {children}
    </div>
  </LightBackgroundThemingComp>
);

interface BarProps {
  /** Not drawn beside children. */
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
