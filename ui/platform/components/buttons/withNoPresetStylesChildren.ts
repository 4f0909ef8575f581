import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { Button } from './Button';
import type { ClassicButtonProps } from './ButtonProps';
import { StyledButton } from './StyledButton';

/** Whether an element is a push button: a `Button` or a `StyledButton`. */
export function isPushButton(element: ReactNode): element is ReactElement<ClassicButtonProps> {
  return isValidElement(element) && (element.type === Button || element.type === StyledButton);
}

/** Removes the library's styles from push buttons, for use in a menu. */
export function withNoPresetStylesChildren<
  Elements extends readonly ReactNode[] | null | undefined,
>(elements: Elements): Elements | ReactNode[] {
  if (!elements?.length) return elements;
  return elements.map((element) =>
    isPushButton(element) ? cloneElement(element, { noPresetStyles: true }) : element,
  );
}
