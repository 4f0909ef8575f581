import { localize } from '@tovu/i18n';
import { SelectButton } from '../../buttons/SelectButton';
import type { BaseTableCell, BaseTableColumn, BaseTableRow } from '../baseTable/TableParts';
import { addLook } from '../buildGridRows';
import type { Cell, CellContent } from '../cellModel';
import { GroupCellContent } from '../cells/GroupCellContent';
import { getId, type ItemId, isSameId } from '../features/itemRefs';
import type { ComparisonAttribute, ComparisonTableProps } from './comparisonTypes';
import '../texts';

const LOOK = { vAlign: 'CENTER', padding: 'DEFAULT' } as const;
const HEAD = { background: 'PRIMARY_DEFAULT' } as const;
const FOOTER = { background: 'GRAY', isNoBorder: true } as const;

/** The key of the column with the names of the attributes. No item has such an id. */
const ATTRIBUTES = '\u0000attributes';
const toColumnKey = (item: object) => String(getId(item));

interface View {
  /** On phones, the names of attributes stand above the values, not in a column of their own. */
  isMobile: boolean;
  /** The width of each item's column, in px. */
  columnWidth: number;
  selected: readonly ItemId[];
}

export function comparisonColumns(
  { data }: ComparisonTableProps,
  { isMobile, columnWidth, selected }: View,
): BaseTableColumn[] {
  const items = data.map((item) => ({
    key: toColumnKey(item),
    width: columnWidth,
    modifications: LOOK,
    isSelected: selected.some((id) => isSameId(id, getId(item))),
  }));
  return isMobile ? items : [{ key: ATTRIBUTES, isFrozen: true, modifications: LOOK }, ...items];
}

/** Builds a row of a comparison: a first cell, and then a cell for each compared item. */
function buildRow(
  { data }: ComparisonTableProps,
  row: Omit<BaseTableRow, 'cells'>,
  getCell: (item: object, index: number) => BaseTableCell,
  first?: BaseTableCell,
): BaseTableRow {
  const cells = data.map((item, index) => [toColumnKey(item), getCell(item, index)]);
  return { ...row, cells: { ...Object.fromEntries(cells), [ATTRIBUTES]: first } };
}

export function comparisonHeader(
  props: ComparisonTableProps,
  width: number,
  control?: CellContent,
): BaseTableRow | undefined {
  const { header } = props;
  if (!header) return undefined;
  return buildRow(
    props,
    { id: 'header', isHeader: true, isNoFocus: true, cellModifications: { ...LOOK, ...HEAD } },
    (dataItem) => addLook(header.renderer({ dataItem, width }), HEAD),
    {
      content: control ?? { text: localize('core.attributes') },
      modifications: { background: 'BLACK', size: 'MAX_CONTENT' },
    },
  );
}

interface BodyOptions {
  isMobile: boolean;
  isVisible: (attribute: ComparisonAttribute) => boolean;
  isExpanded: (group: ComparisonAttribute) => boolean;
  onToggle: (group: ComparisonAttribute) => void;
  /** Called with a column's index and its new item when the user has edited one of the compared items. */
  onChange?: (place: number, item: object) => void;
}

export function comparisonBody(props: ComparisonTableProps, options: BodyOptions): BaseTableRow[] {
  const { attributes, config = {} } = props;
  if (!config.grouping) {
    return attributes.flatMap((attribute) => buildAttributeRows(props, attribute, options));
  }
  return attributes.flatMap((group) => {
    const isExpanded = options.isExpanded(group);
    const members = (group.children ?? []).filter(options.isVisible);
    // The rows of a collapsed group are rendered but hidden, so that the columns are wide enough for them.
    const rows = members
      .flatMap((member) => buildAttributeRows(props, member, options, group.key))
      .map((row) => ({ ...row, isHidden: !isExpanded }));
    const title: CellContent = {
      Component: GroupCellContent,
      componentProps: {
        isExpanded,
        onToggleExpand: () => options.onToggle(group),
        itemsCount: config.grouping?.showMembersCount ? members.length : undefined,
        children: group.label,
      },
    };
    const row = { id: `###_${group.key}`, isGroup: true, cellModifications: { isGroup: true } };
    return [{ ...row, cells: {}, singleCell: { title: group.label, content: title } }, ...rows];
  });
}

function buildAttributeRows(
  props: ComparisonTableProps,
  attribute: ComparisonAttribute,
  { isMobile, isVisible, onChange }: BodyOptions,
  groupKey = '',
): BaseTableRow[] {
  if (!isVisible(attribute)) return [];
  const { key, label, attributeRenderer, dataRenderer } = attribute;
  const id = `${key}###${groupKey}`;
  const name: Cell = attributeRenderer?.() ?? {
    content: { Component: 'b', componentProps: { children: label } },
  };
  const values = buildRow(
    props,
    { id, cellModifications: LOOK },
    (dataItem, place) =>
      dataRenderer?.({
        key,
        dataItem,
        label,
        onChange: onChange && ((item) => onChange(place, item)),
      }) ?? {},
    { ...name, isRowHead: true },
  );
  if (!isMobile) return [values];
  const cellModifications = { isNoBorder: true };
  return [{ id: `${id}::label`, cells: {}, singleCell: name, cellModifications }, values];
}

interface Selection {
  selected: readonly ItemId[];
  /** Called when the user selects or deselects a compared item. `undefined` if this isn't possible. */
  onSelect?: (id: ItemId, isSelected: boolean) => void;
}

export function comparisonFooter(
  props: ComparisonTableProps,
  { selected, onSelect }: Selection,
): BaseTableRow[] {
  const rows = (props.footer?.rows ?? []).map(({ renderer }, index) => {
    const key = `footer${index}`;
    return buildRow(props, { id: key, cellModifications: FOOTER }, (dataItem) =>
      renderer({ key, dataItem }),
    );
  });
  if (!onSelect) return rows;
  const cellModifications = { ...FOOTER, hAlign: 'CENTER' } as const;
  const buttons = buildRow(props, { id: 'selection', cellModifications }, (item) => {
    const id = getId(item);
    const isSelected = selected.some((each) => isSameId(each, id));
    const onClick = (isChosen: boolean) => onSelect(id, isChosen);
    return { content: { Component: SelectButton, componentProps: { isSelected, onClick } } };
  });
  return [...rows, buttons];
}
