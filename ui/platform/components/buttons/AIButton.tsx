/*
 * Renders a button with a logo and either a visible label or, for an icon alone, a localized name.
 * The size sets a class on the button and, by a separate rule, a modifier on the logo. Clicks pass
 * `ignoreWhileBusy` in the capture phase before `onClick` gets its turn.
 */
import { localize } from '@tovu/i18n';
import type { MouseEventHandler } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { NavixLogo, type NavixLogoName } from '../icons/NavixLogo';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import { AI_BUTTON_SIZE, type AIButtonSize } from './buttonConstants';
import { ignoreWhileBusy } from './ignoreWhileBusy';
import './AIButton.css';
import './texts';

const { DEFAULT, LARGE, SMALL } = AI_BUTTON_SIZE;

interface AIButtonProps {
  label?: string;
  trackingId?: string;
  isIconOnly?: boolean;
  isDisabled?: boolean;
  'aria-busy'?: boolean;
  size?: AIButtonSize;
  iconName?: NavixLogoName;
  onClick?: MouseEventHandler<HTMLButtonElement>;
}

/** A button for opening the assistant. The parent component opens it in `onClick`. */
export function AIButton({
  label,
  trackingId,
  isIconOnly = false,
  isDisabled = false,
  size = DEFAULT,
  iconName,
  onClick,
  ...props
}: AIButtonProps) {
  // With a visible label this is `undefined`, so React omits both attributes and the text names
  // the button. A `label` passed along with `isIconOnly` isn't used.
  const name = isIconOnly ? localize('navixAI.navixAI') : undefined;
  return (
    <button
      {...props}
      type="button"
      className={classNames('c-ai-button__button', {
        'm-only-icon': isIconOnly,
        'm-large': size === LARGE && !isIconOnly,
        'm-small': size === SMALL,
      })}
      title={name}
      aria-label={name}
      disabled={isDisabled}
      data-tracking-id={trackingId}
      onClickCapture={ignoreWhileBusy}
      onClick={onClick}
    >
      <span className="c-ai-button__icon">
        {/* The button is white on dark backgrounds too, so its logo needs the colours for light ones. */}
        <LightBackgroundThemingComp>
          <NavixLogo iconName={iconName} modifiers={getLogoSize(size, isIconOnly)} />
        </LightBackgroundThemingComp>
      </span>
      {!isIconOnly && (
        <span className="c-ai-button__label">
          {label || localize('navixAI.getInsightsFromNavixAi')}
        </span>
      )}
    </button>
  );
}

/**
 * An icon alone differs from a labelled button in two sizes: SMALL gives `m-extra-small` instead
 * of `m-small`, and DEFAULT gives `m-large` instead of no modifier. LARGE gives `m-large` either
 * way.
 */
function getLogoSize(size: AIButtonSize, isIconOnly: boolean) {
  if (size === SMALL) return isIconOnly ? 'm-extra-small' : 'm-small';
  return size === LARGE || isIconOnly ? 'm-large' : undefined;
}
