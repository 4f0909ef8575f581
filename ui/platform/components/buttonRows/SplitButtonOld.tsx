/*
 * Renders the classic split button from a StyledButton and the shared menu half, inside one
 * wrapper. The wrapper carries the classes for kind, size and density, while both halves receive
 * the disabled and busy states separately. Clicks from either half end at the wrapper, after the
 * half has handled them.
 */
import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import { endForComponents } from '../../core/react/endForComponents';
import { BUTTON_SIZE } from '../buttons/buttonConstants';
import { StyledButton } from '../buttons/StyledButton';
import { useClassicSurface } from '../buttons/useClassicSurface';
import { useIsCompactIconButton } from '../density/useDensity';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import { NewBrandingOff } from '../theming/themeSurfaces';
import { SplitButtonMenu } from './SplitButtonMenu';
import type { ClassicSplitButtonProps } from './SplitButtonProps';
import './SplitButton.css';
import '../buttons/texts';

/** The split button in the classic look. */
export function SplitButtonOld({
  label,
  onClick,
  children,
  isPrimary = false,
  isDisabled = false,
  'aria-busy': isBusy,
  title = localize('core.additionalActions'),
  iconClasses,
  isTruncateLongLabel = false,
  size = BUTTON_SIZE.DEFAULT,
  trackingId,
  className,
  buttonRef,
}: ClassicSplitButtonProps) {
  // Passed to the menu's half only. This hook and those below run in this component, above the
  // NewBrandingOff that it renders, so that element can't influence their results.
  const surfaceClasses = useClassicSurface();
  // The className lands on the wrapper but buttonRef on the main button, so a caller's ref never
  // points to the whole control. A trackingId of "approve" becomes "approve-button" and
  // "approve-popover". The wrapper is marked as either primary or secondary, whereas the menu's
  // half is marked only when primary.
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: only stops clicks from bubbling.
    // biome-ignore lint/a11y/noStaticElementInteractions: only stops clicks from bubbling.
    <div
      className={classNames(
        'c-split-btn',
        isPrimary ? 'm-primary' : 'm-secondary',
        size === BUTTON_SIZE.LARGE && 'm-large',
        useIsCompactIconButton() && 'm-lower',
        className,
        modifiersToClassNames(useNewBrandingModifiers()),
      )}
      onClick={endForComponents}
    >
      <NewBrandingOff>
        <StyledButton
          label={label}
          onClick={onClick}
          buttonRef={buttonRef}
          iconClasses={iconClasses}
          isTruncateLongLabel={isTruncateLongLabel}
          size={size}
          primary={isPrimary}
          disabled={isDisabled}
          aria-busy={isBusy}
          trackingId={trackingId && `${trackingId}-button`}
        />
        <SplitButtonMenu
          className={classNames('c-split-btn__popup', isPrimary && 'm-primary', surfaceClasses)}
          title={title}
          trackingId={trackingId && `${trackingId}-popover`}
          isDisabled={isDisabled}
          isBusy={isBusy}
        >
          {children}
        </SplitButtonMenu>
      </NewBrandingOff>
    </div>
  );
}
