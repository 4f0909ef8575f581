/*
 * Renders a native button whose classes combine the background, the theme, the caller's modifiers,
 * the variant and the layout props. `onClick` arrives within `handlers`, and runs after
 * `ignoreWhileBusy` has seen the click in the capture phase.
 */
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { useIsCompactIconButton } from '../density/useDensity';
import { Icon } from '../icons/Icon';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import { TouchableComponent } from '../touchScreen/TouchScreenView';
import type { Button2Props } from './ButtonProps';
import { BUTTON_SIZE, BUTTON_VARIANT_CLASS } from './buttonConstants';
import { ignoreWhileBusy } from './ignoreWhileBusy';
import './buttonBase.css';
import './Button2.css';

/**
 * Two of these can also come from props: `m-full-width` from `isFullWidth` and `m-large` from
 * `size`.
 */
const validator = new ModifiersValidator({ 'm-tab': true, 'm-full-width': true, 'm-large': true });

/** The push button in the modern look. */
export const Button2 = TouchableComponent({ size: BUTTON_SIZE.LARGE })(function Button2({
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
  modifiers,
  ...handlers
}: Button2Props) {
  // `primary` wins over `variant` here, the reverse of `Button`. With neither, no variant class is
  // added.
  const variantClass = primary ? 'm-primary' : variant && BUTTON_VARIANT_CLASS[variant];
  // Both spreads come first, so the props below replace theirs: a `title` in `attrs` is lost even
  // if the `title` prop is omitted. Children are shown only if `label` is empty.
  return (
    <button
      {...attrs}
      {...handlers}
      ref={buttonRef}
      type="button"
      className={classNames(
        'c-button',
        useBackgroundModifiers(),
        modifiersToClassNames(useNewBrandingModifiers()),
        validator.getModifiers(modifiers),
        variantClass,
        {
          'm-large': size === BUTTON_SIZE.LARGE,
          'm-lower': useIsCompactIconButton(),
          'm-full-width': isFullWidth,
          'm-truncate-long-label': isTruncateLongLabel,
        },
      )}
      title={title || undefined}
      aria-label={ariaLabel}
      aria-labelledby={ariaLabelledby}
      data-tracking-id={trackingId}
      disabled={disabled}
      onClickCapture={ignoreWhileBusy}
    >
      {iconClasses && <Icon icon={iconClasses} />}
      <span className="c-button__label">{label || children}</span>
    </button>
  );
});
