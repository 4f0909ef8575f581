/*
 * Renders the modern split button as a wrapper with two real buttons: the main action, and the
 * half that opens the menu. One set of state classes is computed once and put on all three
 * elements, so that they change their look together. Clicks pass through the busy check first,
 * then the button's own handler, and end at the wrapper.
 */
import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import { endForComponents } from '../../core/react/endForComponents';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { BUTTON_SIZE } from '../buttons/buttonConstants';
import { ignoreWhileBusy } from '../buttons/ignoreWhileBusy';
import { useIsCompactIconButton } from '../density/useDensity';
import { Icon } from '../icons/Icon';
import { ActionsPopoverSeparator } from '../popovers/menus/ActionsPopoverSeparator';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import { TouchableComponent } from '../touchScreen/TouchScreenView';
import { SplitButtonMenu } from './SplitButtonMenu';
import type { SplitButton2Props } from './SplitButtonProps';
import '../buttons/buttonBase.css';
import './SplitButton.css';
import '../buttons/texts';

/**
 * Lists the one modifier that this component acts on.
 */
const validator = new ModifiersValidator({ 'm-large': true });

/** The split button in the modern look. */
function ModernSplitButton({
  label,
  onClick,
  children,
  isPrimary = false,
  isDisabled = false,
  'aria-busy': isBusy,
  title = localize('core.additionalActions'),
  iconClasses = '',
  isTruncateLongLabel = false,
  size = BUTTON_SIZE.DEFAULT,
  trackingId,
  modifiers,
}: SplitButton2Props) {
  // Either way of asking is enough: "m-large" in the modifiers makes the button large even if the
  // size is DEFAULT.
  const isLarge =
    size === BUTTON_SIZE.LARGE || validator.getModifiers(modifiers).includes('m-large');
  // The hooks are called as arguments, so they run on every render. Keep useIsCompactIconButton()
  // to the left of its &&, as a hook behind a condition would break React's order of hooks.
  const shared = classNames(
    useBackgroundModifiers(),
    isPrimary && 'm-primary',
    isLarge && 'm-large',
    useIsCompactIconButton() && 'm-lower',
  );
  // Unlike disabled, aria-busy doesn't stop clicks by itself. That is why ignoreWhileBusy sits in
  // the capture phase, which comes before onClick. A trackingId of "approve" becomes
  // "approve-main-btn" and "approve-popover-btn"; without one, neither half gets an id.
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: only stops clicks from bubbling.
    // biome-ignore lint/a11y/noStaticElementInteractions: only stops clicks from bubbling.
    <div
      className={classNames(
        shared,
        'c-split-button',
        modifiersToClassNames(useNewBrandingModifiers()),
      )}
      onClick={endForComponents}
    >
      <button
        type="button"
        className={classNames(
          shared,
          'c-split-button__main',
          isTruncateLongLabel && 'm-truncate-long-label',
        )}
        disabled={isDisabled}
        aria-busy={isBusy}
        onClickCapture={ignoreWhileBusy}
        onClick={onClick}
        data-tracking-id={trackingId && `${trackingId}-main-btn`}
      >
        {iconClasses && <Icon icon={iconClasses} />}
        <span className="c-split-button__label">{label}</span>
      </button>
      <SplitButtonMenu
        className={classNames(shared, 'c-split-button__popover')}
        title={title}
        trackingId={trackingId && `${trackingId}-popover-btn`}
        isDisabled={isDisabled}
        isBusy={isBusy}
      >
        {children}
      </SplitButtonMenu>
    </div>
  );
}
// Keeps the public name in React's developer tools, where the function's own name would show
// otherwise.
ModernSplitButton.displayName = 'SplitButton2';
ModernSplitButton.Separator = ActionsPopoverSeparator;

export const SplitButton2 = TouchableComponent({ size: BUTTON_SIZE.LARGE })(ModernSplitButton);
