import { localize } from '@tovu/i18n';
import { classNames } from '../../../core/dom/domUtils';
import { formatNumber } from '../../../core/numbers/numberFormatUtils';
import { buildMessage } from '../../../core/text/messages';
import { ComboBoxConstants } from '../ComboBoxConstants';
import type { ComboRow } from '../ComboBoxInner';
import { getOptionId } from '../ComboBoxOption';
import '../texts';
import './ComboBoxOptionViewAll.css';

const { MAX_LOOKUP_OPTIONS, VIEW_MORE_VALUE } = ComboBoxConstants;

/** The row below the first matches in a combobox's list, which opens a popup with all matches. */
export const ComboBoxOptionViewAll = ({
  index,
  isHighlighted,
  onClick,
  totalOptions,
}: Pick<ComboRow, 'index' | 'isHighlighted' | 'onClick'> & { totalOptions?: number }) => (
  // biome-ignore lint/a11y/useFocusableInteractive: the focus stays in the input.
  // biome-ignore lint/a11y/useKeyWithClickEvents: the input handles the keys.
  <div
    role="option"
    id={getOptionId(index)}
    aria-selected={false}
    className={classNames('c-combobox-option__view-all', isHighlighted && 'm-highlighted')}
    onClick={(event) => {
      event.preventDefault();
      onClick(VIEW_MORE_VALUE);
    }}
  >
    {totalOptions ? (
      <span className="c-combobox-option__search-count">
        {buildMessage(
          localize('core.showingResults'),
          formatNumber(MAX_LOOKUP_OPTIONS),
          formatNumber(totalOptions),
        )}
        {'.\u00a0'}
      </span>
    ) : null}
    <span className="c-combobox-option__view-all-link">{localize('core.viewAllResults')}.</span>
  </div>
);
