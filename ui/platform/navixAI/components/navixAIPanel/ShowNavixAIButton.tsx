/*
 * Renders an icon-only button, whose label serves as both accessible name and tooltip. The
 * caller's `disabled` and `onClick` are spread first, so they can't override the fixed attributes.
 */
import type { MouseEventHandler } from 'react';
import { NavixLogo } from '../../../components/icons/NavixLogo';
import './ShowNavixAIButton.css';

interface ShowNavixAIButtonProps {
  label: string;
  trackingId?: string;
  disabled?: boolean;
  onClick?: MouseEventHandler<HTMLButtonElement>;
}

/** A button with the assistant's logo. */
export const ShowNavixAIButton = ({ label, trackingId, ...props }: ShowNavixAIButtonProps) => (
  <button
    {...props}
    type="button"
    className="c-show-navix-ai-button"
    aria-label={label}
    title={label}
    data-tracking-id={trackingId}
  >
    <NavixLogo modifiers="m-small" />
  </button>
);
