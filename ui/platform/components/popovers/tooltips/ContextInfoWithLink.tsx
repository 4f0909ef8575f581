import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { Router } from '../../../core/router/Router';
import { ContextInfo } from './ContextInfo';
import '../texts';

interface ContextInfoWithLinkProps {
  /** A page of the client. */
  to: string;
  ariaLabel?: string;
  children?: ReactNode;
}

/** A small button beside some content that leads to the page where it is set up. */
export const ContextInfoWithLink = ({
  to,
  ariaLabel = localize('core.goToPage'),
  children,
}: ContextInfoWithLinkProps) => (
  <ContextInfo
    icon="icon-settings"
    ariaLabel={ariaLabel}
    onClick={() => Router.navigate(encodeURI(to))}
  >
    {children}
  </ContextInfo>
);
