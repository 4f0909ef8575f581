import type { ReactNode } from 'react';
import { SimpleLink } from '../../../ui/platform/components/links/SimpleLink';
import { buildClassicUrl } from '../../../ui/platform/core/navigation/blendedAddresses';
import { classicHost } from '../../../ui/platform/core/navigation/classicHost';
import { Router } from '../../../ui/platform/core/router/Router';

/** Opens another page of this site. If the client runs within the classic site, that site opens it. */
export function openSitePage(route: string) {
  if (!classicHost.isInClassicHost()) Router.navigate(route);
  else classicHost.changeClassicLocation(buildClassicUrl({ baseUrl: route }), false);
}

interface SitePageLinkProps {
  /** The route of the page that the link opens, without "#". */
  to: string;
  className?: string;
  onOpen?: () => void;
  children: ReactNode;
}

export const SitePageLink = ({ to, className, onOpen, children }: SitePageLinkProps) => (
  <SimpleLink
    href={`#${to}`}
    shouldHandleClickWithHref
    classNames={className}
    onClick={(event) => {
      event.preventDefault();
      onOpen?.();
      openSitePage(to);
    }}
  >
    {children}
  </SimpleLink>
);
