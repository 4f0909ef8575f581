/*
 * Renders a button for use within a line of text, with classes from its own modifiers, the
 * background and the colour mode. `memo` skips rendering while the props are shallowly equal, so a
 * parent that creates a new `onClick` or `attr` each time loses that benefit.
 */
import { type MouseEvent, memo, type ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { useColorModeModifier } from '../colorMode/ColorMode';
import type { ButtonAttributes } from './ButtonProps';
import { ignoreWhileBusy } from './ignoreWhileBusy';
import './InlineButton.css';

const validator = new ModifiersValidator({ 'm-cm-dark': true, 'm-small-font': true }, true);

interface InlineButtonProps {
  children?: ReactNode;
  title?: string;
  ariaLabel?: string;
  isDisabled?: boolean;
  tabIndex?: number;
  attr?: ButtonAttributes;
  /** "m-cm-dark" or "m-small-font". */
  modifiers?: ModifiersValue;
  trackingId?: string;
  onClick?: (event: MouseEvent<HTMLButtonElement>) => void;
}

/** A button within a text. */
export const InlineButton = memo(function InlineButton({
  children,
  title,
  ariaLabel,
  isDisabled = false,
  tabIndex,
  attr,
  modifiers,
  trackingId,
  onClick,
}: InlineButtonProps) {
  // The named props follow `attr` and win over it, even when undefined. `type` comes before it and
  // can be replaced. `tabIndex` is spread conditionally, so without one a value in `attr` remains.
  return (
    <button
      type="button"
      {...attr}
      {...(tabIndex && { tabIndex })}
      title={title}
      aria-label={ariaLabel}
      className={classNames(
        validator.getModifiers(modifiers),
        useBackgroundModifiers(),
        'c-inline-button',
        useColorModeModifier(),
      )}
      disabled={isDisabled}
      data-tracking-id={trackingId}
      onClickCapture={ignoreWhileBusy}
      onClick={(event) => {
        // Prevents what the click would otherwise cause, such as following a surrounding link. The
        // event still bubbles to the handlers of outer elements.
        event.preventDefault();
        if (!isDisabled) onClick?.(event);
      }}
    >
      {children}
    </button>
  );
});
