/*
 * Draws a field's icon in one of two forms: an `IconLink` with the address and the click handler,
 * or a plain span with the same title as its tooltip. Web links open in a new tab without a
 * referrer, while email links get no extra attributes.
 */
import { Icon } from '../../icons/Icon';
import { IconLink } from '../../links/IconLink';
import type { LinkClick } from '../../links/SimpleLink';
import type { LinkType } from './linkAddress';

interface LinkInputIconProps {
  inputType?: LinkType;
  title: string;
  href?: string;
  iconName: string;
  /**
   * Only an explicit false gives the plain icon, since undefined falls back to true.
   */
  isIconClickable?: boolean;
  onClick?: LinkClick;
}

/** Opens the saved address; when there is nothing to open, it only shows what the field is for. */
export const LinkInputIcon = ({
  inputType,
  title,
  href,
  iconName,
  isIconClickable = true,
  onClick,
}: LinkInputIconProps) =>
  isIconClickable ? (
    <IconLink
      href={href}
      title={title}
      ariaLabel={title}
      modifiers="m-box"
      iconClasses={iconName}
      linkAttrs={inputType === 'LINK' ? { target: '_blank', rel: 'noreferrer' } : undefined}
      onClick={onClick}
    />
  ) : (
    <span className="c-link-input-icon" title={title}>
      <Icon icon={iconName} />
    </span>
  );
LinkInputIcon.displayName = 'LinkInputIcon';
