/*
 * Draws an icon inside a span whose look comes from two sources: modifiers, which become classes,
 * and colour tokens, which become inline styles. Inline styles win over ordinary class rules, so a
 * token given by the caller replaces the colour of a modifier.
 */
import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { Icon, type IconProps } from '../icons/Icon';
import { getColorTokenByName } from '../theming/tokensUtils';
import './StyledIcon.css';

/**
 * A new variant needs an entry here as well as its style rule.
 */
const validator = new ModifiersValidator({
  'm-cm-dark': true,
  'm-warning': true,
  'm-success': true,
  'm-error': true,
  'm-info': true,
  'm-default': true,
  'm-background-size-36': true,
  'm-background-size-responsive': true,
  'm-icon-size-14': true,
  'm-icon-size-16': true,
  'm-background-hide': true,
});

interface StyledIconProps {
  icon: string;
  /** The icon's title. The default is the icon's name. */
  title?: string;
  attrs?: IconProps['attrs'];
  modifiers?: ModifiersValue;
  /** The name of the colour token for the icon. */
  iconColor?: string;
  backgroundColor?: string;
}

/** An icon on a small coloured background. */
export function StyledIcon({
  icon,
  title = icon,
  attrs,
  modifiers,
  iconColor,
  backgroundColor,
}: StyledIconProps) {
  // A token without a value becomes `undefined`, which React leaves out of the inline style, so
  // that the stylesheet's colours stay in force.
  const style = {
    color: getColorTokenByName(iconColor) || undefined,
    backgroundColor: getColorTokenByName(backgroundColor) || undefined,
  };
  const surface = useBackgroundModifiers();
  return (
    <span
      className={classNames(validator.getModifiers(modifiers), surface, 'c-styled-icon')}
      title={title}
      style={style}
    >
      <Icon icon={icon} attrs={attrs} />
    </span>
  );
}
