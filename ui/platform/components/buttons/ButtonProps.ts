import type { ButtonHTMLAttributes, ReactNode, Ref } from 'react';
import type { ModifiersValue } from '../../core/react/classNames';
import type { ButtonSize, ButtonVariant } from './buttonConstants';
import type { PressHandlers } from './pressButton';

type Attributes = ButtonHTMLAttributes<HTMLButtonElement>;
type Handlers = Pick<Attributes, 'onBlur' | 'onKeyDown' | 'onMouseEnter' | 'onMouseLeave'>;

/** Further attributes of the button element. */
export type ButtonAttributes = Attributes & {
  [data: `data-${string}`]: string | number | boolean | undefined;
};

/** Props of both the classic and the modern push button. */
export interface ButtonProps extends Handlers, PressHandlers {
  label?: ReactNode;
  children?: ReactNode;
  /** Whether the button looks like the main action. Overrides `variant` in the modern look only. */
  primary?: boolean;
  variant?: ButtonVariant;
  /** The icon before the label. */
  iconClasses?: string;
  isTruncateLongLabel?: boolean;
  isFullWidth?: boolean;
  size?: ButtonSize;
  disabled?: boolean;
  /** Whether the button's action is running. Meanwhile, clicks are ignored. */
  'aria-busy'?: boolean;
  title?: string;
  ariaLabel?: string;
  ariaLabelledby?: string;
  trackingId?: string;
  attrs?: ButtonAttributes;
  buttonRef?: Ref<HTMLButtonElement>;
}

export interface ClassicButtonProps extends ButtonProps {
  buttonClasses?: string;
  className?: string;
  /** Leaves the button without the library's look. */
  noPresetStyles?: boolean;
}

export interface Button2Props extends ButtonProps {
  /** "m-tab", "m-full-width" or "m-large". */
  modifiers?: ModifiersValue;
}
