import type { ReactNode } from 'react';
import { ExternalLinkOpener } from '../../core/device/ExternalLinkOpener';
import { classNames } from '../../core/dom/domUtils';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { useColorModeModifier } from '../colorMode/ColorMode';
import { LINK_MODIFIERS } from './linkModifiers';
import { type LinkAttributes, type LinkClick, SimpleLink } from './SimpleLink';

interface ExternalLinkProps {
  /** The address. "https://" is added if it doesn't begin with "http://" or "https://". */
  link?: string;
  label?: ReactNode;
  title?: string;
  ariaLabel?: string;
  iconClass?: string;
  isIconRightAlignment?: boolean;
  /** Classes of the link, which are ignored if there are `modifiers`. */
  linkClasses?: string;
  modifiers?: ModifiersValue;
  lineClamp?: number;
  attrs?: LinkAttributes;
  /** Replaces the default callback, which opens the link in the phone's own browser. */
  onClick?: LinkClick;
  isDisabled?: boolean;
  trackingId?: string;
}

/** Opens another site, in a window of its own. */
export function ExternalLink({
  link = '',
  label = '',
  title = getText(label),
  ariaLabel = getText(label),
  iconClass,
  isIconRightAlignment = false,
  linkClasses,
  modifiers,
  attrs,
  onClick = ExternalLinkOpener.open,
  ...props
}: ExternalLinkProps) {
  const names = joinClassNames(modifiers);
  const icon = iconClass && <i className={`c-link__icon ${iconClass}`} aria-hidden="true" />;
  return (
    <SimpleLink
      {...props}
      href={toAddress(link)}
      shouldHandleClickWithHref
      onClick={onClick}
      title={title}
      aria-label={ariaLabel}
      modifiers={joinClassNames(names, useColorModeModifier(), iconClass && 'm-icon')}
      classNames={classNames(!names && linkClasses, iconClass && !label && 'm-without-label')}
      attrs={{ target: '_blank', rel: 'noopener noreferrer', ...attrs }}
    >
      {!isIconRightAlignment && icon}
      {icon && label ? <span className="c-link__text">{label}</span> : label}
      {isIconRightAlignment && icon}
    </SimpleLink>
  );
}
ExternalLink.displayName = 'ExternalLink';
ExternalLink.LINK_MODIFIERS = LINK_MODIFIERS;

const getText = (label: ReactNode) => (typeof label === 'string' && label) || undefined;

function toAddress(link: string) {
  if (!link) return '#';
  return /^https?:\/\//i.test(link) ? link : `https://${link}`;
}
