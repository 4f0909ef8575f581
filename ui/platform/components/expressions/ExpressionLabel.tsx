/*
 * Renders a caption and an expression's text, leaving out either one if it is empty.
 */
import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import './texts';
import './expressions.css';

interface ExpressionLabelProps {
  expressionValue?: string | null;
  /**
   * Only `undefined` brings in the localized default, so an empty text hides the caption.
   */
  fieldLabel?: string;
  nowrap?: boolean;
}

/** An expression that calculates a date, as read-only text. */
export const ExpressionLabel = ({
  expressionValue,
  fieldLabel = localize('core.date'),
  nowrap,
}: ExpressionLabelProps) => (
  <div className="c-expression-label">
    {fieldLabel && <span className="label">{fieldLabel}</span>}
    {expressionValue && (
      <p className={classNames('c-expression__value', nowrap && 'm-nowrap')}>{expressionValue}</p>
    )}
  </div>
);
