/*
 * Renders a data row of the narrow table and, once it is expanded, a second table row with the
 * remaining columns as a list of labels and values. The layout in the plan decides which columns
 * are shown and which are folded, and the report's state holds whether the row is expanded. Both
 * parts draw their values through NarrowValue, so a column is converted alike wherever it lands.
 * The shown cells also wrap it in NarrowLine, which adds the tooltip.
 */
import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import type { ReportCellValue } from '../../../components/lookupsReportBased/common/reportContract';
import { fillRow } from '../../../components/table/longTable/cellProps';
import { classNames } from '../../../core/dom/domUtils';
import { useReportActions } from '../../api/useReport';
import { CellValueSingle } from '../../converters/CellValue';
import { getCellTooltip } from '../../converters/cellContent';
import { columnAlignment, hasFigures } from '../../model/columns/columnAlignment';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import { getKeyProp } from '../../model/groupRows';
import type { ReportColumn, ReportDataRow } from '../../model/reportRecords';
import { REPORT_SIZE_CLASSES } from '../../model/reportSizes';
import { createCellId } from '../grid/gridIds';
import { describeRow } from '../grid/rows/describeRow';
import { isLabelOfButton, pressButtonOfRow } from '../rowSelection/labelRow';
import { renderRowStyleMark } from '../rowSelection/renderRowStyleMark';
import { getFoldingProps, OF_CONTROLS } from './getFoldingProps';
import { NarrowSelectionCell } from './NarrowSelectionCell';
import type { NarrowPlan } from './useNarrowPlan';
import './texts';

/**
 * The row is memoized, so a changed row or plan must arrive as a new object to be drawn.
 */
interface MainRowProps {
  plan: NarrowPlan;
  data: ReportDataRow;
  /** The ids of the header cells of all groups that contain the row. */
  groupIds: string;
}

/** A row with as many columns as fit. The others stand below the row once it is expanded. */
export const OverflowTableMainRow = memo(function MainRow(props: MainRowProps) {
  const { plan, data, groupIds } = props;
  const { layout, hasGroups, hasRowSelectionColumn } = plan;
  const { shownColumns, hasDataRowOverflow, isTinyMode } = layout;
  const { onToggleRowsExpand } = useReportActions();
  // Names this one row, unlike the header's call of the same action, which gives a state for all
  // rows.
  const toggle = () => onToggleRowsExpand({ dataItem: data, keyProp: getKeyProp() });
  const rowDescription = describeRow(data, plan);
  const isSelected = Boolean(data.__rowSelectionParams?.isSelected);
  // The state may still say expanded when all columns fit. The layout is therefore checked too, or
  // an empty second row would appear.
  const isOpen = hasDataRowOverflow && data._rowInfo?.isExpanded === true;
  // Such a row passes its click on to a button and doesn't fold. It then unfolds through the
  // expand button, whose cell gets OF_CONTROLS for this reason.
  const isLabel = isLabelOfButton(plan.reportRowSelectionMode, data);
  // Stripes depend on the row's key, so keys 0 and 2 are even and 1 is not. Grouped reports have
  // no stripes.
  const isEven = !hasGroups && data.rowKey % 2 === 0;
  // The states that every cell of the row shows, joined with the cell's own class.
  const getClasses = (own: string) =>
    classNames('c-ot-row-cell', own, { 'm-tiny-mode': isTinyMode, 'm-selected-row': isSelected });
  // With a selection column, the row's style goes to RowSelection instead. Without one, the mark
  // stands in the first shown cell.
  const mark = !hasRowSelectionColumn && renderRowStyleMark(data.__rowStyle);
  // The headers attribute joins the ids of the groups and the column. Trimming removes the leading
  // space that an empty groupIds leaves. If there are groups but no folded columns, an empty cell
  // takes the place of the expand button.
  return (
    <>
      <tr
        className={classNames('c-ot-row-default', { open: isOpen, 'row-even': isEven })}
        {...(isLabel ? { onClick: pressButtonOfRow } : getFoldingProps(toggle))}
      >
        {hasRowSelectionColumn && (
          <NarrowSelectionCell
            plan={plan}
            data={data}
            rowDescription={rowDescription}
            className={getClasses('c-ot-row-cell__row-select')}
          />
        )}
        {shownColumns.map((column, index) => (
          <td
            key={column.name}
            className={classNames(
              getClasses('c-ot-row-cell__row-default'),
              `m-align-${columnAlignment(column)}`,
              column.columnClassName,
              {
                'm-compact': plan.isCompactView,
                'm-no-data-cell-indents': !hasIndents(column, props),
              },
            )}
            headers={`${groupIds} ${createCellId(plan.uniqueReportInstanceId, column.name)}`.trim()}
            {...(column.isAggregatedControlColumn ? OF_CONTROLS : {})}
          >
            {index === 0 && mark}
            <NarrowLine {...props} column={column} rowDescription={rowDescription} />
          </td>
        ))}
        {hasDataRowOverflow && (
          <td
            className={getClasses('c-ot-row-cell__row-expand-row expand')}
            {...(isLabel && OF_CONTROLS)}
          >
            <IconButton
              iconName={isOpen ? 'icon-show' : 'icon-link-arrow'}
              modifiers={hasGroups ? 'm-smallest-icon' : 'm-extra-small-icon'}
              ariaLabel={localize(isOpen ? 'reports.collapseNamed' : 'reports.expandNamed', [
                rowDescription,
              ])}
              trackingId="ae92a98f-2152-4bf6-9256-e8723e27c757"
              onClick={toggle}
            />
          </td>
        )}
        {hasGroups && !hasDataRowOverflow && (
          <td className={getClasses('c-ot-row-cell__row-expand-group-placeholder expand')} />
        )}
      </tr>
      {isOpen && (
        <ExpandableRow
          {...props}
          isSelected={isSelected}
          isEven={isEven}
          rowDescription={rowDescription}
        />
      )}
    </>
  );
});

/**
 * The converter is asked for the value and not for the column, so cells of one column can differ
 * in their indents.
 */
const hasIndents = ({ name }: ReportColumn, { data, plan }: MainRowProps) =>
  plan.convert(data[name] as ReportCellValue).hasDataCellIndents();

interface NarrowValueProps extends MainRowProps {
  column: ReportColumn;
  rowDescription: string;
}

/**
 * Used for shown and folded columns alike. The description of the row goes along for the
 * converters.
 */
const NarrowValue = ({ data, column, rowDescription, plan }: NarrowValueProps) => (
  <CellValueSingle
    data={data}
    column={column}
    rowDescription={rowDescription}
    reportContext={plan.reportContext}
    convertersFactoryInstance={plan.convert}
    isCompactView={plan.isCompactView}
    isOverflowTable
  />
);

/** A text takes one line, and its tooltip shows all of it. Other content may have several lines. */
function NarrowLine(props: NarrowValueProps) {
  // Undefined means content that has no text for a tooltip. An empty text still counts as text,
  // but sets no title attribute.
  const title = getText(props);
  // Columns with figures aren't held to one line, though they keep their tooltip.
  const isText = title !== undefined && !hasFigures(props.column);
  return (
    <div className={classNames('c-ot-wrap', { 'm-line': isText })} title={title || undefined}>
      <NarrowValue {...props} />
    </div>
  );
}

/**
 * Also decides in hasValue whether a dash is shown. A text of blanks such as " " trims to nothing
 * and counts as no value, while undefined, as for content without a text, counts as one.
 */
const getText = ({ data, column, plan }: NarrowValueProps) =>
  getCellTooltip({
    cell: data[column.name] as ReportCellValue,
    convertersFactoryInstance: plan.convert,
  });

/** Whether the row has a value in the column. If not, "–" stands beside the column's label. */
const hasValue = (props: NarrowValueProps) =>
  (props.data[props.column.name] ?? '') !== '' && getText(props)?.trim() !== '';

/**
 * Computed once in the main row and handed down, so that both table rows show the same stripe and
 * selection.
 */
interface ExpandableRowProps extends MainRowProps {
  isSelected: boolean;
  isEven: boolean;
  rowDescription: string;
}

/** The columns that don't fit into the row, each value with its label. */
function ExpandableRow({ isSelected, isEven, rowDescription, ...props }: ExpandableRowProps) {
  const { layout, hasRowSelectionColumn } = props.plan;
  // The label width is set as a CSS variable for the whole list, so a width of 120 gives "120px"
  // to all labels. If it is missing or 0, the variable isn't set and the stylesheet decides.
  const { foldedColumns, isTinyMode, reportSize, labelWidth } = layout;
  return (
    <tr
      className={classNames('c-ot-row-overflow table-expandable', {
        'm-row-even': isEven,
        'm-row-selected': isSelected,
      })}
    >
      {/* The labels begin below the first value, and not below the checkbox. */}
      <td {...fillRow(hasRowSelectionColumn ? 2 : 1)}>
        <ul
          className={classNames('c-items-list', REPORT_SIZE_CLASSES[reportSize], {
            'm-tiny-mode': isTinyMode,
          })}
          style={labelWidth ? { '--label-width': `${labelWidth}px` } : undefined}
        >
          {foldedColumns.map((column) => (
            <li
              key={column.name}
              className={classNames('c-items-list-item', column.columnClassName, {
                'm-no-data-cell-indents m-specific-proportions': !hasIndents(column, props),
              })}
            >
              <div className="c-items-list-item__label">{getColumnLabel(column)}</div>
              <div className="c-items-list-item__value">
                {hasValue({ ...props, column, rowDescription }) ? (
                  <NarrowValue {...props} column={column} rowDescription={rowDescription} />
                ) : (
                  '–'
                )}
              </div>
            </li>
          ))}
        </ul>
      </td>
    </tr>
  );
}
