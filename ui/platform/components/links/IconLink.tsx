/*
 * Builds on `SimpleLink` to show an icon beside the children, followed by a badge. What the caller
 * passes in `modifiers` is joined with the colour mode's modifier, while the classes for inline,
 * button-like or textless links go through `classNames`. `shouldHandleClickWithHref` is set, so a
 * handler runs alongside the navigation if there is an address, and replaces it if `href` is
 * empty.
 */
import type { HTMLAttributes, ReactNode } from 'react';
import { classNames as join } from '../../core/dom/domUtils';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { useColorModeModifier } from '../colorMode/ColorMode';
import { Badge, type BadgeProps } from '../display/Badge';
import { LINK_MODIFIERS } from './linkModifiers';
import { type LinkAttributes, type LinkClick, SimpleLink } from './SimpleLink';

/**
 * Keys and values are the same, so `mode` takes a constant from here or the plain string.
 */
const MODES = { BTN_META: 'BTN_META', INLINE: 'INLINE' } as const;

interface IconLinkProps {
  /** Without an address, the link only calls `onClick`. */
  href?: string;
  onClick?: LinkClick;
  iconClasses?: string;
  iconAttrs?: HTMLAttributes<HTMLElement>;
  /** The accessible name of the icon. */
  ariaLabel?: string;
  isIconRightAlignment?: boolean;
  /**
   * Has the same effect as the mode `INLINE`.
   */
  isInline?: boolean;
  mode?: keyof typeof MODES;
  classNames?: string;
  modifiers?: ModifiersValue;
  /**
   * Handed to `SimpleLink` as `attrs`, where an `href` takes precedence over the one above.
   */
  linkAttrs?: LinkAttributes;
  /** Shows a badge after the link's text. */
  badgeProps?: BadgeProps;
  title?: string;
  isDisabled?: boolean;
  trackingId?: string;
  children?: ReactNode;
}

/** A link with an icon, and a badge if need be. */
export function IconLink({
  href = '',
  iconClasses,
  iconAttrs,
  ariaLabel,
  isIconRightAlignment = false,
  isInline = false,
  mode,
  classNames,
  modifiers,
  linkAttrs,
  badgeProps,
  children,
  ...props
}: IconLinkProps) {
  // A `className` in `iconAttrs` replaces both classes of the icon, as it's spread later. The ARIA
  // attributes come last and can't be overridden: without `ariaLabel` the icon is hidden from
  // screen readers.
  const icon = iconClasses && (
    <i
      className={`c-link__icon ${iconClasses}`}
      {...iconAttrs}
      {...(ariaLabel ? { role: 'img', 'aria-label': ariaLabel } : { 'aria-hidden': true })}
    />
  );
  return (
    <SimpleLink
      {...props}
      href={href}
      shouldHandleClickWithHref
      modifiers={joinClassNames(modifiers, useColorModeModifier(), iconClasses && 'm-icon')}
      classNames={join(
        classNames,
        (isInline || mode === MODES.INLINE) && 'm-inline',
        mode === MODES.BTN_META && 'btn-meta low',
        !children && 'm-without-label',
      )}
      attrs={linkAttrs}
    >
      {!isIconRightAlignment && icon}
      {children && <span className="c-link__text">{children}</span>}
      {isIconRightAlignment && icon}
      {badgeProps && <Badge {...badgeProps} />}
    </SimpleLink>
  );
}
IconLink.displayName = 'IconLink';
IconLink.LINK_MODIFIERS = LINK_MODIFIERS;
IconLink.MODES = MODES;
