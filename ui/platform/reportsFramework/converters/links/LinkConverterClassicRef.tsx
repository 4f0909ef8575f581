import { ClassicCellLink } from '../../../components/links/ClassicCellLink';
import type { LinkCell } from './linkCell';
import './links.css';

/** A cell that leads to a page of the classic host, runs a script there, or does both. */
export const LinkConverterClassicRef = ({ link }: { link: LinkCell }) => (
  <span className="c-report-link">
    <ClassicCellLink
      label={link.label}
      uri={link.href}
      onclick={link.onclick}
      iconClass={link.icon && getClassicIcon(link.icon)}
      tooltip={link.icon?.tooltip || link.tooltip}
      linkClass={link.colorClass}
    />
  </span>
);
LinkConverterClassicRef.displayName = 'LinkConverterClassicRef';

function getClassicIcon({ iconClass, isSpaIcon }: NonNullable<LinkCell['icon']>) {
  if (isSpaIcon) return iconClass;
  const classes = iconClass.replace('icon-', 'classic-icon-') || 'icon-external-link';
  return classes.split(/\s+/).find((name) => name.startsWith('classic-icon')) ?? classes;
}
