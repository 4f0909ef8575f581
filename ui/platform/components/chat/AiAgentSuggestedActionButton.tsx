/*
 * Renders a suggestion as a native button and tracks by itself whether it is pressed, so that
 * mouse and keyboard give the same `m-pressed` look. Mouse and key events set or clear that state,
 * and becoming inactive clears it during the render. The caller's handlers are passed on, and
 * those for events that the button needs too are called after its own.
 */
import { localize } from '@tovu/i18n';
import { type ButtonHTMLAttributes, type Ref, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { Icon } from '../icons/Icon';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import './AiAgentSuggestedActionButton.css';
import './texts';

/**
 * Lists the native props that callers may set. The events for mouse down, mouse up and key up are
 * absent because the component handles them itself.
 */
interface AiAgentSuggestedActionButtonProps
  extends Pick<
    ButtonHTMLAttributes<HTMLButtonElement>,
    | 'className'
    | 'title'
    | 'onClick'
    | 'onFocus'
    | 'onBlur'
    | 'onKeyDown'
    | 'onMouseEnter'
    | 'onMouseLeave'
  > {
  label: string;
  /** Whether the icon for an external link is visible, since the action opens a new window. */
  isShowExternalLinkIcon?: boolean;
  isDisabled?: boolean;
  isLoading?: boolean;
  /** The number of lines after which the label is truncated. */
  maxLines?: number;
  trackingId?: string;
  ariaLabel?: string;
  ariaLabelledby?: string;
  buttonRef?: Ref<HTMLButtonElement>;
}

/**
 * A native button is activated by Enter and by the space bar, so both make it look pressed.
 */
const isPressing = (key: string) => key === 'Enter' || key === ' ';

/** A button for a next step that the assistant suggests. */
export function AiAgentSuggestedActionButton({
  label,
  isShowExternalLinkIcon = false,
  isDisabled = false,
  isLoading = false,
  maxLines = 2,
  className,
  title,
  trackingId,
  ariaLabel,
  ariaLabelledby,
  buttonRef,
  onKeyDown,
  onMouseLeave,
  ...handlers
}: AiAgentSuggestedActionButtonProps) {
  const [isPressed, setIsPressed] = useState(false);
  // Loading also blocks clicks, but it has its own class and content.
  const isInactive = isDisabled || isLoading;
  // Resets the state, since a button that is disabled while it is pressed gets no release event.
  if (isPressed && isInactive) setIsPressed(false);
  // The note about the new window replaces the prefix for a suggestion; the two are never
  // combined. While the button is loading, its label isn't rendered, and this name still tells
  // screen readers what it does.
  const ownName = isShowExternalLinkIcon
    ? `${label} (${localize('navixAI.opensInNewWindow')})`
    : `${localize('navixAI.suggestedAction')} ${label}`;
  // The hooks within the class names run on every render, so there must be no early return above.
  // `handlers` is spread first, which lets the props below it win. An empty `title` falls back to
  // the label, so that a truncated label can be read in full.
  return (
    <button
      {...handlers}
      ref={buttonRef}
      type="button"
      className={classNames(
        'c-ai-agent-suggested-action-button',
        useBackgroundModifiers(),
        modifiersToClassNames(useNewBrandingModifiers()),
        className,
        {
          'm-disabled': isDisabled,
          'm-loading': isLoading,
          'm-pressed': isPressed,
          'm-with-icon': isShowExternalLinkIcon,
        },
        `m-max-lines-${maxLines}`,
      )}
      title={title || label}
      aria-label={ariaLabel || ownName}
      aria-labelledby={ariaLabelledby}
      aria-busy={isLoading}
      aria-disabled={isInactive}
      disabled={isInactive}
      data-tracking-id={trackingId}
      onMouseDown={() => setIsPressed(true)}
      onMouseUp={() => setIsPressed(false)}
      onKeyDown={(event) => {
        if (isPressing(event.key)) setIsPressed(true);
        onKeyDown?.(event);
      }}
      onKeyUp={(event) => {
        if (isPressing(event.key)) setIsPressed(false);
      }}
      onMouseLeave={(event) => {
        // If the mouse is released outside, the button gets no mouse-up event and would stay
        // pressed.
        setIsPressed(false);
        onMouseLeave?.(event);
      }}
    >
      {isLoading ? (
        <span className="c-ai-agent-suggested-action-button__shimmer" aria-hidden="true" />
      ) : (
        <>
          <span
            className="c-ai-agent-suggested-action-button__label"
            style={{ WebkitLineClamp: maxLines }}
          >
            {label}
          </span>
          {isShowExternalLinkIcon && (
            <Icon icon="icon-open-link" className="c-ai-agent-suggested-action-button__icon" />
          )}
        </>
      )}
    </button>
  );
}
