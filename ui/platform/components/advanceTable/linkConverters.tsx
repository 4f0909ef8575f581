import type { ReactNode } from 'react';
import { QuickLinks } from '../employeeLinks/QuickLinks';
import { ClassicCellLink } from '../links/ClassicCellLink';
import { LinkButton } from '../links/LinkButton';
import { toContent } from '../table/getCellContent';
import type { TableColumn } from '../table/TableColumn';
import './AdvanceTable.css';

interface LinkProperties {
  label?: string;
  /** The client's route that the link leads to. */
  'spa-href'?: string;
  /** The link's address in the classic site. `onclick` is a script that the classic site runs. */
  href?: string;
  onclick?: string;
  tooltip?: string;
  'font-icon'?: { properties?: { 'icon-class'?: string; tooltip?: string } };
}

interface EmployeeProperties {
  'account-id'?: string | number;
  canViewQuickLinks?: boolean;
}

/** A table cell as the service sends it, with a link or with quick links of employees. */
export interface LinkCellValue {
  /** Cells of other types than "link", "quick-links" and "quick-links-account-list" stay empty. */
  type?: string;
  properties?: LinkProperties & EmployeeProperties;
  /** The employees that the cell lists, if its type is "quick-links-account-list". */
  accounts?: readonly { properties?: EmployeeProperties & { link?: LinkProperties } }[];
}

/** Renders a link to a page of the client, or else to a page of the classic site. */
export function ATLinkConverter(
  { properties }: LinkCellValue,
  _column?: TableColumn,
  isSmall = true,
): ReactNode {
  if (!properties) return null;
  const { label, 'spa-href': route, href, onclick, tooltip, 'font-icon': fontIcon } = properties;
  const icon = fontIcon?.properties;
  if (route) {
    const iconClass = icon?.['icon-class'];
    return (
      <LinkButton
        to={route}
        label={label}
        icon={iconClass}
        title={iconClass && (icon?.tooltip || tooltip || '')}
        isSmall={isSmall}
        isSavePageStateBeforeNavigate
      />
    );
  }
  if (!onclick && !href) return label;
  const iconClass =
    fontIcon && (icon?.['icon-class']?.replace('icon-', 'classic-icon-') || 'icon-external-link');
  return (
    <ClassicCellLink
      label={label}
      onclick={onclick}
      iconClass={iconClass}
      uri={href}
      tooltip={icon?.tooltip}
    />
  );
}

/** Renders an employee's quick links, if the user may see them. */
export function ATQuickLinkConverter(
  { properties }: Pick<LinkCellValue, 'properties'>,
  _column?: TableColumn,
): ReactNode {
  const { 'account-id': accountId, canViewQuickLinks } = properties ?? {};
  if (!canViewQuickLinks || accountId === undefined) return null;
  return <QuickLinks accountId={accountId} className="m-box" isSavePageStateBeforeNavigate />;
}

/** Renders a cell: plain text, a link, an employee's quick links, or a list of employees. */
export function ATQuickLinksAccountListConverter(
  data: LinkCellValue | string | number | null | undefined,
  column?: TableColumn,
  isSmall = true,
): ReactNode {
  const cell = typeof data === 'object' ? data : undefined;
  switch (cell?.type) {
    case undefined:
      return <span>{toContent(data)}</span>;
    case 'link':
      return ATLinkConverter(cell, column, isSmall);
    case 'quick-links':
      return ATQuickLinkConverter(cell, column);
    case 'quick-links-account-list':
      return cell.accounts?.map(({ properties }, index) => (
        <div
          key={properties?.['account-id'] ?? index}
          className="c-quick-links-account-list-wrapper__link"
        >
          {ATQuickLinkConverter({ properties }, column)}
          {ATLinkConverter({ properties: properties?.link }, column, isSmall)}
        </div>
      ));
    default:
      return null;
  }
}
