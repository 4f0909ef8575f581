import { localize } from '@tovu/i18n';
import { type CSSProperties, Fragment } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useVisualRefreshModifier } from '../../core/react/hooks/modifierHooks';
import { AutoSizer } from '../display/AutoSizer';
import { ActionsPopover } from '../popovers/menus/ActionsPopover';
import { TouchableComponent } from '../touchScreen/TouchScreenView';
import {
  COLLAPSIBLE_GROUP_SIZE,
  type CollapsibleGroupSize,
} from './collapsible/collapsibleConstants';
import { GroupSeparator } from './collapsible/GroupSeparator';
import { listCollapsedEntries } from './collapsible/listCollapsedEntries';
import type { CollapsibleDescriptor } from './collapsible/normalizeCollapsibleChildren';
import { useRowFolding } from './collapsible/useRowFolding';
import './CollapsibleButtonsGroup.css';
import '../buttons/texts';

export interface CollapsibleButtonsGroupViewProps {
  items: readonly CollapsibleDescriptor[];
  /** Items that are always in the popover at the end of the row, however much room there is. */
  collapsedItems: readonly CollapsibleDescriptor[];
  size?: CollapsibleGroupSize;
  isFullWidthOnMobile?: boolean;
  hasSpaces?: boolean;
  alignment?: 'left' | 'center' | 'right';
  /** The accessible name of the button that opens the popover with the remaining items. */
  ariaLabel?: string;
  isItemsStylesReset?: boolean;
  /** Whether items move to the popover from the right. Those with the highest weights then move first. */
  isHideFromRight?: boolean;
  /** The available width in px. If omitted, the row measures it. */
  width?: number;
  isInTable?: boolean;
}

/** A row of the items that fit, with a popover for the others. */
export const CollapsibleButtonsGroupView = TouchableComponent({
  size: COLLAPSIBLE_GROUP_SIZE.LARGE,
})(function CollapsibleButtonsGroupView({
  items,
  collapsedItems,
  size = COLLAPSIBLE_GROUP_SIZE.DEFAULT,
  isFullWidthOnMobile = false,
  hasSpaces = true,
  alignment = 'left',
  ariaLabel = localize('core.moreActions'),
  isItemsStylesReset,
  isHideFromRight,
  width,
  isInTable = false,
}: CollapsibleButtonsGroupViewProps) {
  const { row, folded, handleResize } = useRowFolding(items, {
    width,
    isHideFromRight,
    hasCollapsedChildren: collapsedItems.length > 0,
  });
  const isCollapsed = ({ key }: CollapsibleDescriptor) => folded?.visibilityMap.get(key) === true;
  const isCompact = size === COLLAPSIBLE_GROUP_SIZE.COMPACT;
  const sizeClasses = {
    'm-large': size === COLLAPSIBLE_GROUP_SIZE.LARGE,
    'm-compact-spacing': isCompact,
  };
  const rowStyle: CSSProperties & Record<`--${string}`, number> = {
    '--large-btn-flex-grow': folded ? 1 : 0,
  };
  // The width that all items need, for toolbars that divide their width among several rows.
  const containerStyle: CSSProperties & Record<`--${string}`, string | undefined> = {
    '--full-width': folded && `${Math.ceil(folded.fullWidth) + 1}px`,
  };
  return (
    <div className={classNames('c-btn-group-container', sizeClasses)} style={containerStyle}>
      {width === undefined && <AutoSizer isHeightDisabled onResize={handleResize} />}
      <div
        ref={row}
        className={classNames(
          useVisualRefreshModifier(),
          'c-collapsible-group',
          sizeClasses,
          folded && isFullWidthOnMobile && 'm-full-width',
          hasSpaces && 'm-has-spaces',
          `m-${alignment}-alignment`,
        )}
        style={rowStyle}
      >
        {items
          .filter((item) => !isCollapsed(item))
          .map(({ key, groupKey, children }, index, visible) => (
            <Fragment key={key}>
              {folded && index > 0 && visible[index - 1]?.groupKey !== groupKey && (
                <GroupSeparator isCompact={isCompact} />
              )}
              <div className="c-collapsible-group__item">{children}</div>
            </Fragment>
          ))}
        {!folded && <GroupSeparator isCompact={isCompact} />}
        {(!folded?.isAllVisible || collapsedItems.length > 0) && (
          <div className="c-collapsible-group__more">
            <ActionsPopover
              hideIfEmpty={false}
              buttonClasses={isInTable ? 'm-box' : ''}
              iconClasses={hasSpaces ? 'icon-more-actions' : 'icon-field-dpd'}
              ariaLabel={ariaLabel}
            >
              {listCollapsedEntries(items.filter(isCollapsed), collapsedItems, {
                isItemsStylesReset,
              })}
            </ActionsPopover>
          </div>
        )}
      </div>
    </div>
  );
});
