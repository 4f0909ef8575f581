/*
 * Shows name-and-value pairs as list items in one row. `MetaDataList` goes through the items,
 * drops those without a name or value, and puts a separator element between neighbours. `Fact`
 * then builds one pair in two steps: the value is plain content or a button, and the finished pair
 * is wrapped in a tooltip if there is a text for it.
 */
import { Fragment, type ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { withColon } from '../../core/text/punctuation';
import { InlineButton } from '../buttons/InlineButton';
import { ContextInfoWithTooltip } from '../popovers/tooltips/ContextInfoWithTooltip';
import '../layout/FlexGrid.css';
import './MetaDataList.css';

export interface MetaDataListItem {
  /**
   * Serves as the visible name and as part of the React key. The index is added to the React key,
   * so two facts may have the same name.
   */
  key: string;
  /** Without a value, the item isn't shown. */
  value?: ReactNode;
  /** If set, the value is a button. */
  onClick?: () => void;
  /**
   * Used only together with `onClick`, because it goes to the button.
   */
  buttonTrackingId?: string;
  tooltipText?: string;
  tooltipTrackingId?: string;
  /**
   * Leaves out the separator that would follow this item. The one before it belongs to the
   * previous item.
   */
  hasNoSeparator?: boolean;
}

/** Facts with their names, in one row. */
export function MetaDataList({ metadata = [] }: { metadata?: readonly MetaDataListItem[] }) {
  if (!metadata.length) return null;
  return (
    <div className="c-meta-data-list">
      <ul className="c-flex m-middle">
        {metadata.map((item, index) => {
          // Both tests are for truthiness, so the number 0 and an empty string count as no value.
          if (!item.key || !item.value) return null;
          const hasSeparator = !item.hasNoSeparator && index < metadata.length - 1;
          return (
            <Fragment key={`${item.key}_${index}`}>
              <li>
                <Fact {...item} name={item.key} />
              </li>
              {hasSeparator && (
                <li
                  aria-hidden="true"
                  className={classNames('m-separator', item.tooltipText && 'm-h-space-5')}
                />
              )}
            </Fragment>
          );
        })}
      </ul>
    </div>
  );
}

/**
 * React keeps `key` for itself and doesn't hand it to a component, so the list passes the same
 * text again as `name`.
 */
function Fact({
  name,
  value,
  onClick,
  buttonTrackingId,
  tooltipText,
  tooltipTrackingId,
}: Omit<MetaDataListItem, 'key'> & { name: string }) {
  const fact = (
    <span className="c-meta-data">
      <span className="c-meta-data__label">{withColon(name)} </span>
      <span className="c-meta-data__value">
        {onClick ? (
          <InlineButton onClick={onClick} trackingId={buttonTrackingId}>
            {value}
          </InlineButton>
        ) : (
          value
        )}
      </span>
    </span>
  );
  if (!tooltipText) return fact;
  return (
    <ContextInfoWithTooltip text={tooltipText} trackingId={tooltipTrackingId}>
      {fact}
    </ContextInfoWithTooltip>
  );
}
