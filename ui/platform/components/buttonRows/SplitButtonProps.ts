import type { MouseEvent, ReactNode, Ref } from 'react';
import type { ModifiersValue } from '../../core/react/classNames';
import type { ButtonSize } from '../buttons/buttonConstants';

export interface SplitButtonProps {
  label?: ReactNode;
  onClick?: (event: MouseEvent<HTMLButtonElement>) => void;
  /** The split button's menu: buttons, and separators between them. */
  children?: ReactNode;
  isPrimary?: boolean;
  isDisabled?: boolean;
  /** Whether the main action is running. Meanwhile, neither half of the split button reacts to clicks. */
  'aria-busy'?: boolean;
  /** The name of the split button's half that opens the menu. */
  title?: string;
  iconClasses?: string;
  isTruncateLongLabel?: boolean;
  size?: ButtonSize;
  /** The prefix of the tracking ids of the main button and the menu's button. */
  trackingId?: string;
}

export interface ClassicSplitButtonProps extends SplitButtonProps {
  className?: string;
  buttonRef?: Ref<HTMLButtonElement>;
}

export interface SplitButton2Props extends SplitButtonProps {
  /** Only "m-large" has an effect. */
  modifiers?: ModifiersValue;
}
