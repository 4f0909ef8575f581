/*
 * Turns a grid's props into the columns, header, body and footer of a table. The base parts go
 * through applyTableFeatures together with four features, and a placeholder row is added if the
 * body is still empty afterwards. The function that useBodyRows returns builds the rows, both here
 * and for the grouping feature. Edits travel the other way, from a row's onChange through
 * changeItem and changeData to the caller's onDataChange.
 */
import { useInsertionEffect, useMemo, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { BaseTableRow, TableParts } from './baseTable/TableParts';
import { buildGridColumns, buildGridFooter, buildGridHeader } from './buildGridHeader';
import { buildGridBodyRow } from './buildGridRows';
import { createNoDataRow } from './createNoDataRow';
import { changeList, layChanges } from './features/dataChanges';
import { getId, type ItemRef, toRefKey, toRefKeys } from './features/itemRefs';
import { applyTableFeatures, type BuildRow } from './features/TableFeature';
import { useDisablingFeature } from './features/useDisablingFeature';
import { useGroupingFeature } from './features/useGroupingFeature';
import { useKeep } from './features/useKeep';
import { type Change, useNewest } from './features/useNewest';
import { useReorderingFeature } from './features/useReorderingFeature';
import { useSelectionFeature } from './features/useSelectionFeature';
import type { GridTableProps, SortOrder } from './gridTableTypes';
import { keepCells } from './keepCells';

const NONE: readonly never[] = [];
/**
 * A constant keeps its identity between renders, which matters because it's among the inputs that
 * rows pass to keep.
 */
const LAST = { isNoBorder: true };

/** Builds a table's columns and rows. Unchanged ones are reused, so that they aren't rendered again. */
export function useGridParts(props: GridTableProps): TableParts {
  const { columns, data, config = {}, buttonsTrackingId } = props;
  const { isLightView = true, isMobile = false, header, footer, grouping } = config;
  // Shared by row edits and reordering, so that both change the data by the same route.
  const changeData = useNewest(data);
  const buildRow = useBodyRows(props, changeData);
  const headerRow = useHeaderRow(props, isLightView);
  const footerRow = useMemo(() => buildGridFooter(columns), [columns]);
  const baseColumns = useMemo(() => buildGridColumns(columns, isLightView), [columns, isLightView]);
  const features = [
    useGroupingFeature(props, buildRow),
    useDisablingFeature(props),
    useSelectionFeature(props),
    useReorderingFeature(props, changeData),
  ];

  // The row ids taken so far in this render. They have to be unique, because useBodyRows stores
  // rows in a map by id. Records with the ids 7, 7 and none become "7", "#1" and "#2".
  const ids = new Set<string>();
  const buildOwnRow = (item: object, index: number) => {
    const itemId = getId(item);
    // Identifies the row by its index if the record has no id, or the same id as an earlier record.
    const id = itemId === undefined || ids.has(String(itemId)) ? `#${index}` : String(itemId);
    ids.add(id);
    const cellModifications = index === data.length - 1 ? LAST : undefined;
    return buildRow(item, { itemId }, { id, cellModifications });
  };
  // With grouping, the body starts empty here, and the grouping feature, which has received
  // buildRow, supplies the rows.
  const table = applyTableFeatures({
    features,
    props: {
      buttonsTrackingId,
      isLightView,
      isMobile,
      columns: baseColumns,
      header: header && { isFrozen: header.isFrozen, rows: [headerRow] },
      body: grouping ? [] : data.map(buildOwnRow),
      footer: footer && { isFrozen: footer.isFrozen, rows: [footerRow] },
    },
  });
  // This check has to follow the features: before them, a grouped table has an empty body even if
  // there is data.
  return table.body.length > 0 ? table : { ...table, body: [createNoDataRow(props)] };
}

function useHeaderRow(props: GridTableProps, isLightView: boolean) {
  const { columns, sortOrder } = props;
  const onSortOrderChange = useEvent((next: SortOrder) => props.onSortOrderChange?.(next));
  const onClear = useEvent((key: string) => props.onClear?.(key));
  // Sorting needs both a current order and a handler; without either, the header gets no
  // sortOrder.
  const isSortable = Boolean(sortOrder && props.onSortOrderChange);
  const isClearable = Boolean(props.onClear);
  // Taken apart so that a new sortOrder object with the same two values doesn't cause the header
  // to be built again.
  const { order, sort } = sortOrder ?? {};
  return useMemo(
    () =>
      buildGridHeader({
        columns,
        isLightView,
        onSortOrderChange,
        sortOrder: isSortable ? { order, sort } : undefined,
        onClear: isClearable ? onClear : undefined,
      }),
    [columns, isLightView, isSortable, isClearable, order, sort, onSortOrderChange, onClear],
  );
}

function useBodyRows(
  { columns, config, disabledColumns = NONE, disabled = NONE, onDataChange }: GridTableProps,
  changeData: Change<readonly object[]>,
): BuildRow {
  const keep = useKeep();
  const disabledKeys = useMemo(() => toRefKeys(disabled), [disabled]);
  const { highlight, grouping } = config ?? {};
  const isEditable = Boolean(onDataChange);
  // Joins the names into one string, so ["a", "b"] becomes "a,b" and a new array with the same
  // names counts as unchanged.
  const switchedOff = String(disabledColumns);
  /** The settings on which all rows depend. If one of them changes, all rows are built again. */
  // biome-ignore lint/correctness/useExhaustiveDependencies: lists are compared by their content, not by identity.
  const settings = useMemo(
    () => ({ columns, disabledColumns, highlight }),
    [columns, isEditable, switchedOff, highlight?.query, String(highlight?.columns)],
  );
  const rows = new Map<string, BaseTableRow>();
  const last = useRef({ settings, rows });
  // Stores the rows once React commits the render. Writing to the ref during rendering would let a
  // discarded render replace the rows with which the next ones are compared.
  useInsertionEffect(() => {
    last.current = { settings, rows };
  });

  const changeItem = useEvent(
    (itemRef: ItemRef, rendered: object, changed: object, key: string) => {
      // Copies the list instead of changing it in place. The newest record may differ from the one
      // that the row was built from, so layChanges gets both, along with the changed record and
      // the key.
      const update = (list: readonly object[], place: number) =>
        list.with(place, layChanges(list[place] ?? rendered, rendered, changed, key));
      changeData(
        (newest) => changeList(newest, itemRef, update, grouping),
        (next) => onDataChange?.([...next]),
      );
    },
  );

  return (item, itemRef, row) => {
    // The size check comes first to avoid computing a key per row when nothing is disabled.
    const isDisabled = disabledKeys.size > 0 && disabledKeys.has(toRefKey(itemRef));
    // What can alter a row besides its record. If buildGridBodyRow comes to depend on something
    // else, add it here, or rows may be reused with an outdated value.
    const inputs = [settings, isDisabled, row.id, row.isHidden, row.cellModifications];
    const rendered = keep(item, inputs, () => {
      const onChange = (changed: object, key: string) => changeItem(itemRef, item, changed, key);
      const built = buildGridBodyRow({
        ...settings,
        ...row,
        item,
        isDisabled,
        itemRef,
        refs: [itemRef],
        onChange: isEditable ? onChange : undefined,
      });
      // Reuses unchanged cells, since selecting one row may replace the records of all rows.
      const before = last.current.settings === settings ? last.current.rows.get(row.id) : undefined;
      // Cells are compared just with a row built from the same settings; after a change of columns
      // or highlighting, before is undefined.
      return keepCells(built, before);
    });
    // Rows that keep has reused are recorded too, because this map starts empty in each render and
    // the next one looks up its predecessors here.
    rows.set(row.id, rendered);
    return rendered;
  };
}
