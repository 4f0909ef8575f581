import { useId } from 'react';
import './TimeInput.css';

interface AmPmButtonProps {
  /** The half of the day that holds now. */
  ampm: string;
  /** What a press does, for who can't see it. */
  amPmChangeInstructions: string;
  disabled?: boolean;
  trackingId?: string;
  handleAmPmClick: () => void;
}

/** Turns the morning into the afternoon, and back. */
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
