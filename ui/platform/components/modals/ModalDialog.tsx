import { type KeyboardEvent, useRef, useState } from 'react';
import { findFocusableItems } from '../../core/dom/domUtils';
import { getKeyCode } from '../../core/dom/getKeyCode';
import { KEY_CODES } from '../../core/UiConstants';
import { ModalDialogView, type ModalDialogViewProps } from './ModalDialogView';

export type ModalDialogProps = Omit<ModalDialogViewProps, 'isScrolled' | 'onKeyDown' | 'onScroll'>;

/** The standard dialog. The focus goes round in it. */
export function ModalDialog(props: ModalDialogProps) {
  const [isScrolled, setIsScrolled] = useState(false);
  const focusPosition = useRef(0);

  /** Tab leads forward with and without Shift, from the first item to the last and round again. */
  const moveFocus = (event: KeyboardEvent<HTMLElement>) => {
    if (getKeyCode(event) !== KEY_CODES.TAB) return;
    event.preventDefault();
    event.stopPropagation();
    const items = findFocusableItems(event.currentTarget);
    if (!items.length) return;
    items[focusPosition.current]?.focus();
    focusPosition.current =
      focusPosition.current < items.length - 1 ? focusPosition.current + 1 : 0;
  };
  return (
    <ModalDialogView
      {...props}
      isScrolled={isScrolled}
      onKeyDown={moveFocus}
      onScroll={({ currentTarget }) => setIsScrolled(currentTarget.scrollTop > 0)}
    />
  );
}
