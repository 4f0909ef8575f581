import type { ReactNode } from 'react';
import { SimpleLink } from '../../../ui/platform/components/links/SimpleLink';
import { BlendedUrl } from '../../../ui/platform/core/navigators/BlendedUrl';

/** Goes on to another page of the site. Under the older site, that one takes the user there. */
export const openSitePage = (route: string) =>
  new BlendedUrl({ spa: { baseUrl: route }, classic: { baseUrl: route } }).route();

interface SitePageLinkProps {
  /** A route, without "#". */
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
