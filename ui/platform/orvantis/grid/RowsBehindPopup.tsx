/*
 * Explains a single number of the pivot table by its metric, the field values that lead to it, and
 * the report rows behind it. The places of the given line and column drive everything: they select
 * the cell's text, the list of rows, and the members of both axes. The header shows the summary,
 * and the rows themselves are passed on to a table below it.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { PopupBody } from '../../components/popups/PopupBody';
import { PopupHeader } from '../../components/popups/PopupHeader';
import { POPUP_WIDTH, PopupWrapper } from '../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../components/popups/ViewPopupService';
import { formatNumber } from '../../core/numbers/numberFormatUtils';
import { findAbove } from '../engine/axis';
import type { DrawnMetric, TableDrawing } from '../table/DrawnTable';
import type { GridColumn } from './gridColumns';
import type { GridLine } from './gridLines';
import { RowsBehindTable } from './RowsBehindTable';
import './RowsBehind.css';
import './texts';

/**
 * The line and column have to come from this same drawing, because their places are looked up in
 * its axes.
 */
export interface RowsBehindCell {
  drawing: TableDrawing;
  metric: DrawnMetric;
  line: GridLine;
  column: GridColumn;
}

/** A number of the pivot table, and the rows of the report that it is made of. */
export function RowsBehindPopup({
  drawing,
  metric,
  line,
  column,
  close,
}: RowsBehindCell & ShownInPopup) {
  // Kept in state so that the rows are collected once per popup. The table below rebuilds its
  // content whenever it gets a different rows object, which a call on each render could cause.
  const [rows] = useState(() => drawing.getRowsBehind(line.place, column.place));
  const { text } = drawing.getCell(metric, line.place, column.place);
  const members = [
    ...listMembers(drawing, 'rows', line.place),
    ...listMembers(drawing, 'columns', column.place),
  ];
  return (
    <PopupWrapper width={POPUP_WIDTH.XXWIDE} isMaxHeight onClose={() => close?.()}>
      <PopupHeader title={localize('insights_explorer.grid.rowsBehind')}>
        <dl className="c-rows-behind__number">
          <div>
            <dt>{metric.caption}</dt>
            <dd className="m-value">{text}</dd>
          </div>
          {members.map(({ caption, member }) => (
            <div key={caption}>
              <dt>{caption}</dt>
              <dd>{member}</dd>
            </div>
          ))}
          <div>
            <dt>{localize('insights_explorer.grid.rowCount')}</dt>
            <dd>{formatNumber(rows.rowCount)}</dd>
          </div>
        </dl>
      </PopupHeader>
      <PopupBody noPaddings>
        <RowsBehindTable rows={rows} />
      </PopupBody>
    </PopupWrapper>
  );
}

/** The fields that lead to a row or column, each with its value, such as "Team" and "Sales". */
function listMembers(drawing: TableDrawing, axis: 'rows' | 'columns', place: GridLine['place']) {
  // A place of level 2 among three fields gives the first two fields. A place of level 0, as for
  // totals of the whole axis, gives an empty list.
  return drawing.fields[axis].slice(0, place.level).map(({ caption }, index) => {
    // Levels count from 1 but indexes from 0, so the field at index 0 belongs to the group at
    // level 1.
    const above = findAbove(drawing.table[axis], place, index + 1);
    return { caption, member: drawing.getMemberText(axis, above) };
  });
}
