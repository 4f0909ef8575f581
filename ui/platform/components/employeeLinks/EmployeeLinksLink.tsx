import { Config } from '@tovu/runtime';
import type { ReactNode } from 'react';
import { COLON } from '../../core/text/punctuation';
import { Link } from '../links/Link';
import { SimpleLink } from '../links/SimpleLink';

interface LineProps {
  label?: ReactNode;
  linkName?: ReactNode;
  /** Otherwise the value is plain text. */
  canRedirect?: boolean;
}

interface EmployeeLinksLinkProps extends LineProps {
  /** A route, without "#". */
  to?: string;
  /** Takes the link's place on the older site. */
  blendedLink?: ReactNode;
}

/** A further line about a person: a label, and a value that leads to its page. */
export const EmployeeLinksLink = ({
  label,
  linkName,
  to,
  canRedirect = true,
  blendedLink,
}: EmployeeLinksLinkProps) => {
  const drawValue = () => {
    if (Config.isBlendedUX && canRedirect && blendedLink) return blendedLink;
    return to && canRedirect ? <Link to={to}>{linkName}</Link> : <span>{linkName}</span>;
  };
  return (
    <span className="c-employee-quick-links__link">
      {label}
      {COLON} {drawValue()}
    </span>
  );
};

interface EmployeeSimpleLinkProps extends LineProps {
  title?: string;
  onClick?: () => void;
}

/** The same with a value that does something. */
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
