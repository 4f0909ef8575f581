/*
 * Renders a native button with the `btn` classes, in a wrapper that is given LARGE for touch
 * screens. Label and children are both shown, one after the other. A click passes
 * `ignoreWhileBusy` in the capture phase and then reaches `pressButton`, which gets `onClick` and
 * `onFocus` together.
 */
import { classNames } from '../../core/dom/domUtils';
import { useIsCompactIconButton } from '../density/useDensity';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import { TouchableComponent } from '../touchScreen/TouchScreenView';
import type { ClassicButtonProps } from './ButtonProps';
import { BUTTON_SIZE, BUTTON_VARIANT } from './buttonConstants';
import { ignoreWhileBusy } from './ignoreWhileBusy';
import { pressButton } from './pressButton';
import { useClassicSurface } from './useClassicSurface';
import '../icons/glyphStyles';
import './buttonBase.css';
import './Button.css';

/** The push button in the classic look, which the classic site has as well. */
export const Button = TouchableComponent({ size: BUTTON_SIZE.LARGE })(function Button({
  label = '',
  children,
  primary = false,
  variant,
  iconClasses,
  isTruncateLongLabel = false,
  isFullWidth = false,
  size = BUTTON_SIZE.DEFAULT,
  disabled = false,
  title,
  ariaLabel,
  ariaLabelledby,
  trackingId,
  attrs,
  buttonRef,
  buttonClasses,
  className,
  noPresetStyles = false,
  onClick,
  ...handlers
}: ClassicButtonProps) {
  // `variant` wins over `primary` whenever it is set: `primary` with "SECONDARY" gives
  // `btn-secondary`, and so does "DESTRUCTIVE".
  const isPrimary = variant ? variant === BUTTON_VARIANT.PRIMARY : primary;
  const themeClasses = modifiersToClassNames(useNewBrandingModifiers());
  // `noPresetStyles` drops the base, colour and theme classes. Modifiers such as `m-large` and the
  // caller's own classes still apply.
  const presetClasses = noPresetStyles
    ? ''
    : classNames('btn', isPrimary ? 'btn-primary' : 'btn-secondary', themeClasses);
  // The order of the spreads matters: `handlers` yield to the props set here, while `attrs` come
  // last and replace props of the same name, even `onClick` or `disabled`.
  return (
    <button
      {...handlers}
      ref={buttonRef}
      type="button"
      className={classNames(
        useClassicSurface(),
        presetClasses,
        buttonClasses,
        isFullWidth && 'm-width-100',
        className,
        iconClasses && 'm-has-icon',
        isTruncateLongLabel && 'm-truncate-long-label',
        size === BUTTON_SIZE.LARGE && 'm-large',
        useIsCompactIconButton() && 'm-lower',
      )}
      title={title || undefined}
      aria-label={ariaLabel}
      aria-labelledby={ariaLabelledby}
      data-tracking-id={trackingId}
      disabled={disabled}
      onClickCapture={ignoreWhileBusy}
      onClick={(event) => pressButton(event, { onClick, onFocus: handlers.onFocus })}
      {...attrs}
    >
      {iconClasses && <i className={iconClasses} aria-hidden="true" />}
      {isTruncateLongLabel ? (
        <span className="btn-truncate-label">
          {label}
          {children}
        </span>
      ) : (
        <>
          {label}
          {children}
        </>
      )}
    </button>
  );
});
