import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { Router } from '../../../core/router/Router';
import { ContextInfo } from './ContextInfo';
import '../texts';

interface ContextInfoWithLinkProps {
  /** The address of the page in the client to which the button leads. */
  to: string;
  ariaLabel?: string;
  children?: ReactNode;
}

/** A small button beside some content that leads to the page where the content is set up. */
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
