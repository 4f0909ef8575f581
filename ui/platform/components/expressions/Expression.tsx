import { classNames } from '../../core/dom/domUtils';
import type { ExpressionItem } from '../../services/expressions/ExpressionsTransformer';
import { HighlightedText } from '../display/HighlightedText';
import { ContextInfoWithTooltip } from '../popovers/tooltips/ContextInfoWithTooltip';
import './expressions.css';

interface ExpressionProps extends Omit<ExpressionItem, 'paste' | 'advancedCustomColumnSupport'> {
  query: string;
  /** Whether the search text is highlighted in the description, too, and not only in the name. */
  isLabelSearched?: boolean;
  isSelected?: boolean;
  /** A disabled expression can't be used, but it can still be focused and clicked. */
  isDisabled?: boolean;
  onClick: () => void;
  onHover?: (isHovered: boolean) => void;
}

/** A function or value that the user can insert into an expression. */
export const Expression = ({
  value,
  label,
  info,
  query,
  isLabelSearched,
  isSelected = false,
  isDisabled,
  onClick,
  onHover,
}: ExpressionProps) => (
  <div className="c-available-expression__row">
    <button
      type="button"
      className={classNames('c-available-expression', {
        'c-available-expression-selected': isSelected,
        'm-disabled': isDisabled,
      })}
      aria-pressed={isSelected}
      aria-disabled={isDisabled}
      onClick={onClick}
      onPointerEnter={onHover && (() => onHover(!isDisabled))}
      onPointerLeave={onHover && (() => onHover(false))}
    >
      <span className="c-available-expression__name">
        <HighlightedText text={value} highlight={query} />
      </span>
      <span className="c-available-expression__descr">
        {isLabelSearched ? <HighlightedText text={label} highlight={query} /> : label}
      </span>
    </button>
    {info && !isDisabled && <ContextInfoWithTooltip text={info} />}
  </div>
);
