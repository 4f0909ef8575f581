import { type MouseEvent, memo } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { HighlightedText } from '../display/HighlightedText';
import type { ComboValue } from './comboBoxUtils';

interface ComboBoxOptionProps {
  /** The option's index in the list, from which its element id is built. */
  index?: number;
  /** The number of options in the list, including those that aren't rendered. */
  count?: number;
  label?: string;
  value?: ComboValue;
  /** Whether the option is highlighted by the arrow keys. */
  isHighlighted?: boolean;
  isSelected?: boolean;
  isEmpty?: boolean;
  /** Whether `highlightValue` is highlighted in the label. */
  isHighlight?: boolean;
  highlightValue?: string;
  className?: string;
  onClick?: (value: ComboValue) => void;
}

export const getOptionId = (index: number) => `opt_${index}`;

function OptionView({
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
    // biome-ignore lint/a11y/useFocusableInteractive: the focus stays in the input.
    // biome-ignore lint/a11y/useKeyWithClickEvents: the input handles the keys.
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
OptionView.displayName = 'ComboBoxOption';

/** One row in the list of a combobox. */
export const ComboBoxOption = memo(OptionView);
