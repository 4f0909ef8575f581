/*
 * Measures the table's own width and lays out a comparison to fit it. The outer component keeps
 * the width and passes it to `Comparison`, which derives the layout, column width and paging from
 * it and has `comparisonParts` build the rows for `BaseTable`. The current page, the expanded
 * groups and the attribute choice are local state, while edits and selections go out through the
 * caller's callbacks. On phones one swipe controller links both directions: scrolling sets the
 * page, and the paging buttons scroll the table.
 */
import { localize } from '@tovu/i18n';
import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useResizeObserver } from '../../../core/react/hooks/useResizeObserver';
import { MOBILE_BREAKPOINT } from '../../../core/UiConstants';
import { NoData } from '../../display/NoData';
import { Spinner } from '../../display/Spinner';
import { InlineMessages } from '../../messages/InlineMessages';
import { BaseTable } from '../baseTable/BaseTable';
import { type ItemId, isSameId } from '../features/itemRefs';
import { useNewest } from '../features/useNewest';
import { createHeaderRenderer } from '../renderers/createHeaderRenderer';
import { gridTableRenderers } from '../renderers/rendererSets';
import { AttributeVisibilityControlButton } from './AttributeVisibilityControlButton';
import {
  comparisonBody,
  comparisonColumns,
  comparisonFooter,
  comparisonHeader,
} from './comparisonParts';
import * as sizes from './comparisonSizes';
import {
  type AttributeVisibility,
  type ComparisonTableProps,
  flattenAttributes,
} from './comparisonTypes';
import { HorizontalSwipeController } from './HorizontalSwipeController';
import { PaginationFragment } from './PaginationFragment';
import '../../wrappers/texts';
import '../GridTable.css';
import './ComparisonTable.css';

/**
 * One shared list, so that a missing selection is the same array at every rendering.
 */
const NONE: readonly never[] = [];

function ComparisonTableView<Item extends object>(props: ComparisonTableProps<Item>) {
  // `isMobileWidth` tests for strictly less than the breakpoint, so this starting value counts as
  // wide until the table is measured.
  const [width, setWidth] = useState<number>(MOBILE_BREAKPOINT);
  const root = useRef<HTMLDivElement>(null);
  const isEmpty = props.data.length === 0;
  // Measures the table before the first paint, so that phones never show the wide layout.
  useLayoutEffect(() => {
    // The root element doesn't exist while there are no items. The effect depends on `isEmpty` so
    // that it measures again when the first items arrive.
    if (!isEmpty && root.current) setWidth(root.current.clientWidth);
  }, [isEmpty]);
  // Has to stay above the early return, since hooks must run in the same order at every rendering.
  useResizeObserver(root, (size) => setWidth(size.width));
  if (isEmpty) {
    return <NoData message={props.config?.noDataMessage ?? localize('core.noDataToDisplay')} />;
  }
  // `Comparison` is mounted only while there are items. If the data becomes empty, its page,
  // expanded groups and attribute choice are lost.
  return (
    <div ref={root} className="c-base-table-layout">
      <Comparison {...props} width={width} />
    </div>
  );
}
ComparisonTableView.displayName = 'ComparisonTable';

/** Compares items: a column for each item, a row for each attribute. Phones show one or two items. */
export const ComparisonTable = Object.assign(ComparisonTableView, {
  ...gridTableRenderers,
  createHeaderRenderer,
});

function Comparison({ width, ...props }: ComparisonTableProps & { width: number }) {
  const { data, config = {}, footer, inlineMessages } = props;
  const isMobile = sizes.isMobileWidth(width);
  // On phones the columns share the width inside the borders. With three items, a mobile width of
  // 400 gives one column of 398 px, and one of 502 gives two of 250 px. On wide screens the wanted
  // width is clamped to 100 to 250 px.
  const columnWidth = isMobile
    ? sizes.mobileColumnWidth(width, data.length)
    : sizes.desktopColumnWidth(config.desktop?.columnWidth);
  const [page, setPage] = useState(0);
  // The controller's step width is fixed when it is created, so a new column width needs a new
  // controller. Otherwise the same one is kept, because it remembers the column it is scrolling
  // to.
  const swiping = useMemo(() => new HorizontalSwipeController(columnWidth, setPage), [columnWidth]);
  // Holds the keys of the open groups, so every group starts collapsed.
  const [expanded, setExpanded] = useState<readonly string[]>([]);
  const [visibility, setVisibility] = useAttributeVisibility(props);
  const { selected, onSelect } = useSelection(props);
  const changeData = useNewest(data);
  // Puts the edited item into the list that `useNewest` supplies, not into the `data` of this
  // rendering. `with` copies the list, so the caller's array isn't modified.
  const changeItem = useEvent((place: number, item: object) =>
    changeData(
      (newest) => newest.with(place, item),
      (next) => props.onDataChange?.([...next]),
    ),
  );

  // Used in two places: the first header cell, and the control bar on phones, where there is no
  // column of attribute names to hold it.
  const attributesButton = {
    Component: AttributeVisibilityControlButton,
    componentProps: {
      attributes: flattenAttributes(props),
      attributeVisibility: visibility,
      onChange: setVisibility,
      buttonClasses: 'm-left-offset',
    },
  };
  const isFiltered = config.enableAttributesFilter;
  // Without a control, the first header cell falls back to the localized word for attributes.
  const header = comparisonHeader(props, width, isFiltered ? attributesButton : undefined);
  const footerRows = comparisonFooter(props, { selected, onSelect });
  const body = comparisonBody(props, {
    isMobile,
    // Only an explicit `false` hides a row, so a key that isn't listed stays visible.
    isVisible: ({ key }) => !isFiltered || visibility[key] !== false,
    isExpanded: ({ key }) => expanded.includes(key),
    // Works from the last state, so that two toggles before the next rendering both count. With
    // `['costs']` open, toggling `services` gives `['costs', 'services']`, and toggling `costs`
    // then leaves `['services']`.
    onToggle: ({ key }) =>
      setExpanded((last) =>
        last.includes(key) ? last.filter((each) => each !== key) : [...last, key],
      ),
    onChange: props.onDataChange ? changeItem : undefined,
  });
  const visibleCount = sizes.visibleItemsPerPage(width, data.length);
  // Three items with two visible need paging; two items with two visible don't.
  const hasPages = isMobile && visibleCount !== data.length;
  return (
    <>
      {isMobile && (isFiltered || hasPages) && (
        <div
          className={classNames('c-base-table-layout__control-bar', hasPages && 'm-has-pagination')}
        >
          {isFiltered && (
            <div className="c-base-table-layout__control-bar-attributes">
              <AttributeVisibilityControlButton {...attributesButton.componentProps} />
            </div>
          )}
          {hasPages && (
            <div className="c-base-table-layout__control-bar-pagination">
              <PaginationFragment
                page={page}
                totalVisiblePages={visibleCount}
                totalPages={data.length}
                onChangePage={(next) => swiping.slideTo(next)}
              />
            </div>
          )}
        </div>
      )}
      {inlineMessages && inlineMessages.length > 0 && (
        <div className="c-base-table-layout__inline-messages">
          <InlineMessages>
            <InlineMessages.Messages messages={inlineMessages} />
          </InlineMessages>
        </div>
      )}
      <div
        className={classNames(
          'c-base-table-layout__table c-comparison-table',
          isMobile && 'm-mobile',
        )}
      >
        {config.isLoading ? (
          <Spinner />
        ) : (
          <BaseTable
            columns={comparisonColumns(props, { isMobile, columnWidth, selected })}
            header={header && { isFrozen: true, rows: [header] }}
            body={body}
            footer={
              footerRows.length > 0 ? { isFrozen: footer?.isFrozen, rows: footerRows } : undefined
            }
            elementObserver={isMobile ? swiping : undefined}
            modifiers="m-rounded"
          />
        )}
      </div>
    </>
  );
}

/**
 * A constant rather than a new object each time, so that the memoized visibility below isn't
 * recomputed needlessly.
 */
const ALL: AttributeVisibility = {};

/** Which attributes are visible. All are visible at first, and again if the attributes change. */
function useAttributeVisibility(props: ComparisonTableProps) {
  // Compares keys, since `attributes` may be a new list of the same attributes at each rendering.
  const keys = JSON.stringify(flattenAttributes(props).map(({ key }) => key));
  // Stores the choice together with the keys it was made for, so that an outdated choice is
  // recognized during rendering, without an effect to reset it. If the earlier keys return before
  // a new choice is made, the earlier choice counts again.
  const [state, setState] = useState({ keys, applied: ALL });
  const applied = state.keys === keys ? state.applied : ALL;
  const visibility = useMemo((): AttributeVisibility => {
    const all: string[] = JSON.parse(keys);
    // Gives every current attribute an explicit value: keys `price` and `doctors` with `{ doctors:
    // false }` applied become `{ price: true, doctors: false }`.
    return Object.fromEntries(all.map((key) => [key, applied[key] !== false]));
  }, [keys, applied]);
  // Replaces the whole choice instead of merging, so a key left out of `next` becomes visible.
  const apply = (next: AttributeVisibility) => setState({ keys, applied: next });
  return [visibility, apply] as const;
}

function useSelection({ config, selected, onSelect }: ComparisonTableProps) {
  const change = useNewest<readonly ItemId[]>(selected ?? NONE);
  const select = useEvent((id: ItemId, isSelected: boolean) =>
    change(
      (newest) => {
        // Removes the id before it may be appended, so selecting an item twice doesn't list it
        // twice. Ids are compared as texts, so 1 and '1' are the same item.
        const others = newest.filter((each) => !isSameId(each, id));
        return isSelected ? [...others, id] : others;
      },
      (next) => onSelect?.([...next]),
    ),
  );
  // Selection needs the setting, the ids and the callback together. If one is missing, no column
  // is marked as selected and the footer gets no row of buttons.
  if (!config?.selection || !selected || !onSelect) return { selected: NONE };
  return { selected, onSelect: select };
}
