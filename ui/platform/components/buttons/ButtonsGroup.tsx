/*
 * Renders its children as one row whose classes come from the props and from the current look. The
 * group reads the branding modifiers for itself outside `NewBrandingOff`, while the children are
 * rendered inside it. On the way there, each direct child passes through `squareIconButton`, which
 * changes icon buttons and returns other nodes as they are.
 */
import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { Alignment } from '../../core/dom/positionUtils';
import { joinClassNames } from '../../core/react/classNames';
import { useVisualRefreshModifier } from '../../core/react/hooks/modifierHooks';
import { hasNewLook } from '../../core/user/companyLook';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import { NewBrandingOff } from '../theming/themeSurfaces';
import { IconButton, type IconButtonProps } from './IconButton';
import './ButtonsGroup.css';

interface ButtonsGroupProps {
  children?: ReactNode;
  isFullWidthOnMobile?: boolean;
  /** Whether there are spaces between classic buttons. Modern ones always have them. */
  hasSpaces?: boolean;
  alignment?: Alignment;
}

/** A row of buttons. */
export function ButtonsGroup({
  children,
  isFullWidthOnMobile = false,
  hasSpaces = false,
  alignment = 'left',
}: ButtonsGroupProps) {
  return (
    <div
      className={classNames(
        useVisualRefreshModifier(),
        'c-btn-group',
        isFullWidthOnMobile && 'm-full-width',
        hasSpaces && !hasNewLook() && 'm-has-spaces',
        `m-${alignment}-alignment`,
        modifiersToClassNames(useNewBrandingModifiers()),
      )}
    >
      <NewBrandingOff>{Children.map(children, squareIconButton)}</NewBrandingOff>
    </div>
  );
}

/**
 * The test is on the element's own type, so an `IconButton` inside a fragment or a wrapper
 * component isn't recognized. Elements are immutable, hence the clone. It keeps the child's own
 * modifiers and puts "m-radius-0" after them.
 */
function squareIconButton(child: ReactNode) {
  if (!isValidElement<IconButtonProps>(child) || child.type !== IconButton) return child;
  return cloneElement(child, { modifiers: joinClassNames(child.props.modifiers, 'm-radius-0') });
}
