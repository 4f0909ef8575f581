/*
 * Draws the feedback button in the colours of the theme and brings the focus back to it after the
 * panel closes. A click is remembered in a ref, the parent then hides the button through
 * `isVisible`, and when it becomes visible again the layout effect uses up that memory. The button
 * stays mounted while hidden, since the ref would be lost otherwise.
 */
import { localize } from '@tovu/i18n';
import { useLayoutEffect, useRef } from 'react';
import { Button } from '../../../../components/buttons/Button';
import {
  type ThemedProps,
  withThemedStyles,
} from '../../../../components/theming/withThemedStyles';
import { classNames, getActiveElement } from '../../../../core/dom/domUtils';
import { isDarkColor } from '../../../../runtime/theme/colorUtils';
import './FeedbackButtonView.css';
import './texts';

interface ButtonProps {
  onClick: () => void;
  isVisible?: boolean;
  /** Whether the code of the feedback panel is loading. */
  isLoading?: boolean;
  isMobile?: boolean;
  className?: string;
}

/** The feedback button at the edge of the page. It is hidden while the feedback panel is open. */
export const FeedbackButtonView = withThemedStyles<ButtonProps>(getStyle)(function FeedbackButton({
  onClick,
  isVisible = true,
  isLoading = false,
  isMobile = false,
  className,
}: ButtonProps) {
  const button = useRef<HTMLButtonElement>(null);
  // Separates a return after a click from the first appearance, at which the button mustn't take
  // the focus.
  const wasPressed = useRef(false);
  useLayoutEffect(() => {
    // The run in which the button hides stops here and leaves the flag set, so that it is still
    // there for the run in which the button returns.
    if (!isVisible || !wasPressed.current) return;
    wasPressed.current = false;
    // Focuses the feedback button if nothing has the focus, as it was hidden when the panel closed.
    const holder = getActiveElement();
    // Focus that the user has meanwhile placed in a usable element stays there. An element inside
    // an `inert` part counts as no focus.
    if (holder === document.body || holder.closest('[inert]')) button.current?.focus();
  }, [isVisible]);
  return (
    <div className={classNames('c-feedback-button__container', isVisible && 'm-visible')}>
      <Button
        buttonRef={button}
        noPresetStyles
        className={classNames('c-feedback-button__view', isMobile && 'm-mobile-view', className)}
        label={localize('core.feedback.feedback')}
        disabled={!isVisible}
        aria-busy={isLoading}
        trackingId="26eec3db-ec79-4a10-9aec-3aa4af0f2d9f"
        onClick={() => {
          // Noted before the callback, which may lead to the button being hidden.
          wasPressed.current = true;
          onClick();
        }}
      />
    </div>
  );
});
FeedbackButtonView.displayName = 'FeedbackButtonView';

/**
 * Has to remain a function declaration: `withThemedStyles(getStyle)` runs above while the module
 * loads, and only a hoisted function exists by then. A hidden button or a theme without a primary
 * colour gets no extra styles.
 */
function getStyle({ theme: { main }, isVisible = true }: ButtonProps & ThemedProps) {
  if (!isVisible || !main?.primaryColor) return undefined;
  // Picks the text colour by the background's darkness, so a dark colour gets `--on-dark-ink`. A
  // missing colour gives an empty string, which leaves the other styles in force.
  const paint = (color?: string) =>
    color
      ? `border-color: ${color}; background: ${color}; color: ${isDarkColor(color) ? 'var(--on-dark-ink)' : 'var(--color-ink)'};`
      : '';
  // The secondary colour applies on hover, press and focus. Without one, that rule is empty and
  // the primary colour stays.
  return `
${paint(main.primaryColor)}
&:is(:hover, :active, :focus) { ${paint(main.secondaryColor)} }`;
}
