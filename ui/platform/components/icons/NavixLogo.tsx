import { useId } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import './NavixLogo.css';

const NAMES = { PRIMARY: 'primary', SECONDARY: 'secondary' } as const;
export type NavixLogoName = (typeof NAMES)[keyof typeof NAMES];

const validator = new ModifiersValidator({
  'm-extra-small': true,
  'm-small': true,
  'm-large': true,
});

interface NavixLogoProps {
  /** The version of the logo. The secondary one is for filled and dark backgrounds. */
  iconName?: NavixLogoName;
  modifiers?: ModifiersValue;
}

/** The assistant's logo. */
export function NavixLogo({ iconName = NAMES.PRIMARY, modifiers }: NavixLogoProps) {
  // Gives each logo its own gradient, since the gradient of a hidden logo has no effect.
  const gradientId = useId();
  const isKnown = Object.values(NAMES).includes(iconName);
  return (
    <i
      className={classNames(
        'c-navix-logo',
        validator.getModifiers(modifiers),
        useBackgroundModifiers(),
      )}
    >
      {isKnown && <Artwork name={iconName} gradientId={gradientId} />}
    </i>
  );
}
NavixLogo.NAMES = NAMES;

/** A large star and a small star. */
const Artwork = ({ name, gradientId }: { name: NavixLogoName; gradientId: string }) => (
  <svg className={`m-${name}`} viewBox="0 0 24 24" aria-hidden="true" focusable="false">
    <linearGradient id={gradientId} x1="3" y1="21" x2="21" y2="3" gradientUnits="userSpaceOnUse">
      <stop offset="0" />
      <stop offset="1" />
    </linearGradient>
    <g fill={`url(#${gradientId})`}>
      <path d="M10 4.5c1 4.9 3.6 7.5 8.5 8.5-4.9 1-7.5 3.6-8.5 8.5-1-4.9-3.6-7.5-8.5-8.5 4.9-1 7.5-3.6 8.5-8.5Z" />
      <path d="M18.5 1.5c.5 2.4 1.6 3.5 4 4-2.4.5-3.5 1.6-4 4-.5-2.4-1.6-3.5-4-4 2.4-.5 3.5-1.6 4-4Z" />
    </g>
  </svg>
);
