import type { HTMLAttributes, Ref } from 'react';
import type { ModifiersValue } from '../../core/react/classNames';
import { joinClassNames } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';

/** The class of an icon, or an object that adds modifiers and a ref to the class. */
export type IconSpecification =
  string | { iconName?: string; modifiers?: ModifiersValue; iconRef?: Ref<HTMLElement> };

const validator = new ModifiersValidator(
  {
    'm-desktop-middle': true,
    'm-flip-x': true,
    'm-rotate-90': true,
    'm-rotate-180': true,
    'm-small': true,
    'm-smallest': true,
  },
  true,
);

/** The attributes of an icon in a button, or `undefined` without an icon. */
export function iconButtonIconProps(
  icon?: IconSpecification | null,
): (HTMLAttributes<HTMLElement> & { ref?: Ref<HTMLElement>; 'data-test': string }) | undefined {
  const { iconName, modifiers, iconRef } =
    typeof icon === 'string' ? { iconName: icon } : (icon ?? {});
  if (!iconName) return undefined;
  const glyph = iconName.replace(/\s+/g, '');
  return {
    ref: iconRef,
    className: joinClassNames('c-icon-button__icon', validator.getModifiers(modifiers), glyph),
    'aria-hidden': true,
    'data-test': `IconButton--icon--${glyph}`,
  };
}
