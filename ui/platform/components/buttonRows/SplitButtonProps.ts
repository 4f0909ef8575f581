import type { MouseEvent, ReactNode, Ref } from 'react';
import type { ModifiersValue } from '../../core/react/classNames';
import type { ButtonSize } from '../buttons/buttonConstants';

export interface SplitButtonProps {
  label?: ReactNode;
  onClick?: (event: MouseEvent<HTMLButtonElement>) => void;
  /** The menu: buttons, and separators between them. */
  children?: ReactNode;
  isPrimary?: boolean;
  isDisabled?: boolean;
  /** Shows that the main action is at work; until it is done, neither half reacts. */
  'aria-busy'?: boolean;
  /** Names the half that opens the menu. */
  title?: string;
  iconClasses?: string;
  isTruncateLongLabel?: boolean;
  size?: ButtonSize;
  /** What the tracking ids of both halves begin with. */
  trackingId?: string;
}

export interface ClassicSplitButtonProps extends SplitButtonProps {
  className?: string;
  buttonRef?: Ref<HTMLButtonElement>;
}

export interface SplitButton2Props extends SplitButtonProps {
  /** "m-large". */
  modifiers?: ModifiersValue;
}
