/*
 * Renders a button from up to two icons and an optional label. `iconButtonIconProps` turns each
 * icon specification into the props of an `<i>` element, and `useClassName` combines the caller's
 * modifiers with those of the surroundings and of the density. A click passes `ignoreWhileBusy` in
 * the capture phase before it reaches `pressButton`, which receives the caller's `onClick` and
 * `onFocus`.
 */
import type { HTMLAttributes, ReactNode, Ref } from 'react';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { buildDataTestKey } from '../../core/react/componentUtils';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { capitalize } from '../../core/text/stringUtils';
import { useIsCompactFontIconButton, useIsCompactIconButton } from '../density/useDensity';
import type { ButtonAttributes } from './ButtonProps';
import { type IconSpecification, iconButtonIconProps } from './iconButtonIconProps';
import { readIconButtonModifiers } from './iconButtonModifiers';
import { ignoreWhileBusy } from './ignoreWhileBusy';
import { type PressHandlers, pressButton } from './pressButton';
import '../icons/glyphStyles';
import './buttonBase.css';
import './IconButton.css';

/** Attributes that aren't named here go to the button element. */
export interface IconButtonProps
  extends Omit<ButtonAttributes, 'disabled' | 'className' | 'type' | keyof PressHandlers>,
    PressHandlers {
  /** The button's label. If it is a text, its first letter is capitalized. */
  children?: ReactNode;
  /** The icon before the label. `rightIcon` stands after it. */
  iconName?: IconSpecification;
  rightIcon?: IconSpecification;
  /**
   * For the left icon alone. They are spread after the icon's own props, so a `className` here
   * replaces the icon's classes.
   */
  iconAttrs?: HTMLAttributes<HTMLElement>;
  modifiers?: ModifiersValue;
  buttonClasses?: string;
  isDisabled?: boolean;
  ariaLabel?: string;
  ariaLabelledby?: string;
  ariaControls?: string;
  trackingId?: string;
  attrs?: ButtonAttributes;
  /**
   * Takes precedence over `ref`, which is used when this one is undefined.
   */
  buttonRef?: Ref<HTMLButtonElement>;
  /** A class for the menu entry that surrounds the button. The menu reads this prop. */
  itemClass?: string;
  ref?: Ref<HTMLButtonElement>;
}

/** An icon to click, with a label or without one. */
export function IconButton({
  children,
  iconName,
  rightIcon,
  iconAttrs,
  modifiers,
  buttonClasses,
  name,
  isDisabled,
  ariaLabel,
  ariaLabelledby,
  ariaControls,
  trackingId,
  attrs,
  itemClass,
  ref,
  buttonRef = ref,
  onClick,
  onFocus,
  ...others
}: IconButtonProps) {
  const leftIconProps = iconButtonIconProps(iconName);
  const rightIconProps = iconButtonIconProps(rightIcon);
  // `hasOneIcon` is true if exactly one side has an icon: "icon-edit" alone gives true, two icons
  // or none give false.
  const className = useClassName({
    modifiers,
    hasLabel: Boolean(children),
    hasOneIcon: Boolean(leftIconProps) !== Boolean(rightIconProps),
  });
  // The order of the props decides which one wins. `attrs` overrides the ARIA props and `others`,
  // but whatever follows it can't be changed through `attrs`: `type`, the classes, `name`,
  // `disabled` and the click handling.
  return (
    <button
      aria-label={ariaLabel}
      aria-labelledby={ariaLabelledby}
      aria-controls={ariaControls}
      {...others}
      {...attrs}
      ref={buttonRef}
      type="button"
      className={joinClassNames(className, buttonClasses)}
      name={name}
      data-test={buildDataTestKey('IconButton', name)}
      data-tracking-id={trackingId}
      disabled={isDisabled}
      onClickCapture={ignoreWhileBusy}
      onClick={(event) => pressButton(event, { onClick, onFocus })}
      onFocus={onFocus}
    >
      {leftIconProps && <i {...leftIconProps} {...iconAttrs} />}
      {children && (
        <span className="c-icon-button__label">
          {typeof children === 'string' ? capitalize(children) : children}
        </span>
      )}
      {rightIconProps && <i {...rightIconProps} />}
    </button>
  );
}

function useClassName({
  modifiers,
  hasLabel,
  hasOneIcon,
}: {
  modifiers?: ModifiersValue;
  hasLabel: boolean;
  hasOneIcon: boolean;
}) {
  const names = [
    ...readIconButtonModifiers(modifiers),
    ...useBackgroundModifiers(),
    ...useVisualRefreshModifier(),
    'c-icon-button',
  ];
  // Both hooks are called before the condition. Calling the second one inside `||` would skip it
  // whenever the first returns true, and React needs the same hooks in the same order on each
  // render.
  const isCompactButton = useIsCompactIconButton();
  const isCompactFont = useIsCompactFontIconButton();
  if (!hasLabel) names.push('m-only-icons');
  if (hasOneIcon) names.push('m-one-icon');
  if (isCompactButton || isCompactFont) {
    // Reads the modifiers collected so far, so this must come after the list is built. In compact
    // surroundings "m-box" leads to "m-compact-size m-small-icon", while "m-dropdown-control"
    // leads to "m-compact" without the small icon.
    names.push(names.includes('m-box') ? 'm-compact-size' : 'm-compact');
    if (!names.includes('m-dropdown-control')) names.push('m-small-icon');
  }
  // The caller may have passed a modifier that is also added above, such as "m-small-icon". The
  // set keeps the first of each.
  return [...new Set(names)];
}
