import type { ReactNode } from 'react';
import { BackButton } from '../../../ui/platform/components/buttons/BackButton';
import { classicHost } from '../../../ui/platform/core/navigation/classicHost';
import { Router } from '../../../ui/platform/core/router/Router';
import './PageHead.css';

interface PageHeadProps {
  title: string;
  subtitle?: ReactNode;
  /** What can be done on the page. */
  children?: ReactNode;
}

export const PageHead = ({ title, subtitle, children }: PageHeadProps) => (
  <div className="site-page-head">
    {hasWayBack() && <BackButton isHideLabel isShowDisabled={false} />}
    <div className="site-page-head__titles">
      <h1>{title}</h1>
      {subtitle && <p className="site-page-head__subtitle">{subtitle}</p>}
    </div>
    {children && <div className="site-page-head__actions">{children}</div>}
  </div>
);

/** For who came by a link in another page; the menu is beside the others. */
const hasWayBack = () =>
  classicHost.isInClassicHost() || Router.getStateProperty('isLinked') === true;
