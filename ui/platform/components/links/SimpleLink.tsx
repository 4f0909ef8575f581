import { User } from '@tovu/runtime';
import {
  type AnchorHTMLAttributes,
  type MouseEvent,
  type ReactNode,
  type Ref,
  useEffect,
} from 'react';
import { classNames as join } from '../../core/dom/domUtils';
import { isSafeAddress } from '../../core/dom/safeAddress';
import type { ModifiersValue } from '../../core/react/classNames';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { LINK_MODIFIERS, linkModifiersValidator } from './linkModifiers';
import './SimpleLink.css';

/** Further attributes of the anchor, which win over the link's own. */
export type LinkAttributes = AnchorHTMLAttributes<HTMLAnchorElement> & {
  [data: `data-${string}`]: string | number | boolean | undefined;
};
export type LinkClick = (event: MouseEvent<HTMLAnchorElement>) => void;

interface SimpleLinkProps {
  href?: string;
  /** Called instead of opening `href`, unless `shouldHandleClickWithHref` is set. */
  onClick?: LinkClick;
  shouldHandleClickWithHref?: boolean;
  title?: string;
  'aria-label'?: string;
  id?: string;
  linkRef?: Ref<HTMLAnchorElement>;
  classNames?: string;
  /** One or several of `LINK_MODIFIERS`. */
  modifiers?: ModifiersValue;
  isTruncated?: boolean;
  isSelected?: boolean;
  isDisabled?: boolean;
  /** How many lines a truncated label may have. */
  lineClamp?: number;
  attrs?: LinkAttributes;
  trackingId?: string;
  children?: ReactNode;
}

/** The base component of all links. */
export function SimpleLink({
  href = '#',
  onClick,
  shouldHandleClickWithHref = false,
  title,
  'aria-label': ariaLabel,
  id,
  linkRef,
  classNames = '',
  modifiers,
  isTruncated,
  isSelected,
  isDisabled,
  lineClamp = 1,
  attrs = {},
  trackingId,
  children,
}: SimpleLinkProps) {
  useEffect(() => {
    linkModifiersValidator.checkClassNamesForModifiers(classNames);
  }, [classNames]);
  const className = join(
    'c-link',
    useVisualRefreshModifier(),
    linkModifiersValidator.getModifiers(modifiers),
    useBackgroundModifiers(),
    classNames,
    isTruncated && 'm-truncated',
    isSelected && 'm-selected',
    isDisabled && 'm-disabled',
  );
  const address = attrs.href ?? href;
  const isSafe = isSafeAddress(address);
  const handleClick: LinkClick = (event) => {
    const isAction = onClick && !(shouldHandleClickWithHref && address);
    if (isAction) event.stopPropagation();
    if (isAction || !isSafe) event.preventDefault();
    onClick?.(event);
  };
  return (
    <a
      className={className}
      title={title}
      aria-label={ariaLabel}
      id={id}
      data-tracking-id={trackingId}
      onClick={handleClick}
      {...attrs}
      href={isSafe ? address : '#'}
      {...(isDisabled && isOutOfReachWhenDisabled() && UNREACHABLE_ATTRIBUTES)}
      ref={linkRef}
    >
      <span className="c-link__label" style={{ '--line-clamp': lineClamp }}>
        {children}
      </span>
    </a>
  );
}
SimpleLink.displayName = 'SimpleLink';
SimpleLink.LINK_MODIFIERS = LINK_MODIFIERS;

/** Whether disabled links can't be clicked or focused. For some companies, they only look disabled. */
const isOutOfReachWhenDisabled = () =>
  User.isToggleEnabled('DISABLE_ICONS_ATTENTION_ECONOMY_STYLES');

const UNREACHABLE_ATTRIBUTES: LinkAttributes = {
  'aria-disabled': true,
  href: '',
  tabIndex: -1,
  // Keeps the browser from following the empty address, which would load the page again.
  onClick: (event) => event.preventDefault(),
};
