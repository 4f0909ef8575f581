import { Config } from '@tovu/runtime';
import type { ReactNode } from 'react';
import { COLON } from '../../core/text/punctuation';
import { Link } from '../links/Link';
import { SimpleLink } from '../links/SimpleLink';

interface LineProps {
  label?: ReactNode;
  linkName?: ReactNode;
  /** Whether the text `linkName` is a link, which it is by default. */
  canRedirect?: boolean;
}

interface EmployeeLinksLinkProps extends LineProps {
  /** The route of the page to which the text `linkName` links, without "#". */
  to?: string;
  /** Replaces the link while the client runs within the classic site. */
  blendedLink?: ReactNode;
}

/** A further line about an employee: a label, and a value that links to a page. */
export const EmployeeLinksLink = ({
  label,
  linkName,
  to,
  canRedirect = true,
  blendedLink,
}: EmployeeLinksLinkProps) => {
  const renderValue = () => {
    if (Config.isBlendedUX && canRedirect && blendedLink) return blendedLink;
    return to && canRedirect ? <Link to={to}>{linkName}</Link> : <span>{linkName}</span>;
  };
  return (
    <span className="c-employee-quick-links__link">
      {label}
      {COLON} {renderValue()}
    </span>
  );
};

interface EmployeeSimpleLinkProps extends LineProps {
  title?: string;
  onClick?: () => void;
}

/** A further line about an employee: a label, and a value that calls `onClick`. */
export const EmployeeSimpleLink = ({
  label,
  linkName,
  title,
  onClick,
  canRedirect = true,
}: EmployeeSimpleLinkProps) => (
  <span className="c-employee-quick-links__link">
    {label}
    {COLON}{' '}
    {canRedirect ? (
      <SimpleLink title={title} onClick={onClick}>
        {linkName}
      </SimpleLink>
    ) : (
      <span>{linkName}</span>
    )}
  </span>
);
