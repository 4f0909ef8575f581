import type { CSSProperties, ReactNode } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { renderInputLabel } from '../control/inputUtils';

export interface LabelProps {
  isDisplayLabel?: boolean;
  label?: ReactNode;
  labelId?: string;
  ariaLabel?: string;
  /** Whether the label stands beside the field, not above it. */
  isLeftLabel?: boolean;
  /** Whether a long label wraps, instead of ending in dots. */
  isLabelWrap?: boolean;
}

export const BaseInputLabel = ({
  label,
  labelId,
  isLeftLabel,
  isLabelWrap,
  inputId,
  isRequired,
  trackingId,
  styles,
}: LabelProps & {
  inputId: string;
  isRequired?: boolean;
  trackingId?: string;
  styles?: CSSProperties;
}) => (
  <label
    htmlFor={inputId}
    className={classNames('c-form-control__label', {
      'm-required': isRequired,
      'm-left-label': isLeftLabel,
      // Wraps a label that contains elements such as a help button, which mustn't be cut.
      'm-label-wrap': isLabelWrap || typeof label !== 'string',
    })}
    data-tracking-id={trackingId}
  >
    {renderInputLabel({
      label,
      labelId,
      labelClass: 'c-form-control__label-text',
      customStyles: styles,
    })}
  </label>
);
