import { type MouseEvent, memo } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { HighlightedText } from '../display/HighlightedText';
import type { ComboValue } from './comboBoxUtils';

interface ComboBoxOptionProps {
  /** Its position in the list, by which the field names it. */
  index?: number;
  /** How many rows the list has, of which only some may be drawn. */
  count?: number;
  label?: string;
  value?: ComboValue;
  /** It is where the arrow keys stand. */
  isHighlighted?: boolean;
  isSelected?: boolean;
  isEmpty?: boolean;
  /** Marks `highlightValue` in the label. */
  isHighlight?: boolean;
  highlightValue?: string;
  className?: string;
  onClick?: (value: ComboValue) => void;
}

export const getOptionId = (index: number) => `opt_${index}`;

function DrawnOption({
  index,
  count,
  label = '',
  value = '',
  isHighlighted = false,
  isSelected = false,
  isEmpty,
  isHighlight = false,
  highlightValue = '',
  className,
  onClick,
}: ComboBoxOptionProps) {
  return (
    // biome-ignore lint/a11y/useFocusableInteractive: the focus stays in the field.
    // biome-ignore lint/a11y/useKeyWithClickEvents: the field has the keys.
    <div
      role="option"
      id={index === undefined ? undefined : getOptionId(index)}
      aria-selected={isSelected && !isEmpty}
      aria-posinset={index === undefined ? undefined : index + 1}
      aria-setsize={count}
      className={classNames('c-combobox-option', {
        highlighted: isHighlighted,
        selected: isSelected && !isEmpty,
        'c-combobox-option__empty-value': !label,
        [className ?? '']: className,
      })}
      title={label}
      onClick={(event: MouseEvent) => {
        event.preventDefault();
        onClick?.(value);
      }}
    >
      {isHighlight ? <HighlightedText text={label} highlight={highlightValue} /> : label}
    </div>
  );
}
DrawnOption.displayName = 'ComboBoxOption';

/** One row in the list of a combobox. */
export const ComboBoxOption = memo(DrawnOption);
