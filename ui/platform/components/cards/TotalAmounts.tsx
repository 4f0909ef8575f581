/*
 * Shows totals in a row and, if asked to, moves those without room into a popover. `useFittedRow`
 * connects the parts: `measure` reads the widths of the rendered totals, `countVisibleAmounts`
 * turns widths and room into a count, and `AutoSizer` reports changes of size. `TotalAmounts` cuts
 * the items at that count and renders both parts with `Total`, so a total looks and reacts alike
 * in either place.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useFittedRow } from '../../core/react/hooks/useFittedRow';
import { getOuterWidth } from '../buttonRows/collapsible/measureButtonWidths';
import { useColorModeModifier } from '../colorMode/ColorMode';
import { AutoSizer } from '../display/AutoSizer';
import { Icon } from '../icons/Icon';
import { Popover } from '../popovers/Popover';
import { countVisibleAmounts } from './countVisibleAmounts';
import './TotalAmounts.css';

type AmountId = string | number;

interface TotalAmount {
  /**
   * Handed back to `onClick`, and used as the React key, so it must be unique among the items.
   */
  id: AmountId;
  amount?: ReactNode;
  title?: ReactNode;
  /** The icon beside the total: the class of an icon, or any other content. */
  icon?: ReactNode;
  onClick?: (id: AmountId) => void;
}

interface TotalAmountsProps {
  items: readonly TotalAmount[];
  /** Whether the last total and all that don't fit are in a popover. Otherwise, totals wrap. */
  isOverflowSupported?: boolean;
}

/**
 * Finds totals by their class, so the class name here and in `Total` must stay the same.
 */
const measure = (row: HTMLElement) =>
  [...row.querySelectorAll('.c-total-amounts__item')].map(getOuterWidth);

/** A row of totals with their labels. */
export function TotalAmounts({ items, isOverflowSupported = false }: TotalAmountsProps) {
  // The hook runs even if folding is off, because hooks can't be called conditionally; its result
  // is then ignored. `contents` is text made from ids, amounts and titles, so it stays equal when
  // a parent passes a new array with the same entries.
  const { row, layout, handleResize } = useFittedRow({
    contents: JSON.stringify(
      items.map(({ id, amount, title }) => [id, String(amount), String(title)]),
    ),
    measure,
    arrange: countVisibleAmounts,
  });
  // Until there is a layout, all totals are rendered, which also gives `measure` elements to read.
  // `??` keeps a count of 0, with which every total goes to the popover. Four items and a layout
  // of 2 leave two hidden, and the button reads "+2".
  const count = isOverflowSupported ? (layout ?? items.length) : items.length;
  const hidden = items.slice(count);
  return (
    <div ref={row} className={classNames('c-total-amounts', isOverflowSupported && 'm-foldable')}>
      {isOverflowSupported && <AutoSizer isHeightDisabled onResize={handleResize} />}
      {items.slice(0, count).map((item) => (
        <Total key={item.id} {...item} />
      ))}
      {hidden.length > 0 && (
        <div className="c-total-amounts__item">
          <Popover
            label={`+${hidden.length}`}
            buttonClasses="m-large-font"
            iconClasses="icon-field-dpd"
          >
            <div>
              {hidden.map((item) => (
                <Total key={item.id} {...item} isInPopover />
              ))}
            </div>
          </Popover>
        </div>
      )}
    </div>
  );
}

/**
 * Without `onClick` the total is a plain `div`, so the keyboard doesn't stop at it. With one it's
 * a real button, which brings focus and the Enter key along.
 */
function Total({
  id,
  amount,
  title,
  icon,
  onClick,
  isInPopover,
}: TotalAmount & { isInPopover?: boolean }) {
  const className = classNames(
    'c-total-amounts__item',
    !onClick && 'm-read-only',
    isInPopover && 'm-in-popover',
    useColorModeModifier(),
  );
  const content = (
    <>
      {typeof icon === 'string' ? <Icon icon={icon} /> : icon}
      <span className="c-total-amounts__item-amount">{amount}</span>
      <span className="c-total-amounts__item-title">{title}</span>
    </>
  );
  if (!onClick) return <div className={className}>{content}</div>;
  return (
    <button type="button" className={className} onClick={() => onClick(id)}>
      {content}
    </button>
  );
}
