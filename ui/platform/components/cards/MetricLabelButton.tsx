import { classNames } from '../../core/dom/domUtils';
import './MetricLabelButton.css';

interface MetricLabelButtonProps {
  label?: string;
  value?: number;
  /** A number with more digits is shown as "99+". */
  maxDigits?: number;
  /** Whether the button is always wide enough for a number with `maxDigits` digits and a "+". */
  isMaxDigitPadding?: boolean;
  modifiers?: Record<string, boolean>;
  onClick?: () => void;
  trackingId?: string;
}

/** A button that shows a number and its label. */
export function MetricLabelButton({
  label,
  value = 0,
  maxDigits = 2,
  isMaxDigitPadding = true,
  modifiers = {},
  onClick,
  trackingId,
}: MetricLabelButtonProps) {
  const count = formatCappedCount(value, maxDigits);
  const width = maxDigits && isMaxDigitPadding ? `${maxDigits + 1}ch` : undefined;
  return (
    <button
      type="button"
      className={classNames('c-metrics-label-button', modifiers)}
      title={label ? `${count} ${label}` : count}
      data-tracking-id={trackingId}
      onClick={onClick}
    >
      <span className="c-metrics-label-button__value" style={{ width }}>
        {count}
      </span>
      {label && <span className="c-metrics-label-button__label">{label}</span>}
    </button>
  );
}

export function formatCappedCount(value: number, maxDigits?: number) {
  const limit = 10 ** (maxDigits ?? 0);
  return maxDigits && value >= limit ? `${limit - 1}+` : String(value);
}
