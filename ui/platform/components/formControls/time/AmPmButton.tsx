import { useId } from 'react';
import './TimeInput.css';

interface AmPmButtonProps {
  /** The current half of the day, as the button's text. */
  ampm: string;
  /** Tells users of screen readers what a click does. */
  amPmChangeInstructions: string;
  disabled?: boolean;
  trackingId?: string;
  handleAmPmClick: () => void;
}

/** A button that switches a time between morning and afternoon. */
export function AmPmButton({
  ampm,
  amPmChangeInstructions,
  disabled,
  trackingId,
  handleAmPmClick,
}: AmPmButtonProps) {
  const descriptionId = `ampm-descriptor-${useId()}`;
  return (
    <>
      <button
        type="button"
        className="c-time-input-ampm-button"
        data-tracking-id={trackingId}
        data-entry-field="st_ampm"
        disabled={disabled}
        aria-describedby={descriptionId}
        onClick={handleAmPmClick}
      >
        {ampm}
      </button>
      <span id={descriptionId} hidden>
        {amPmChangeInstructions}
      </span>
    </>
  );
}
