import type { BaseTableRow, TableParts } from '../baseTable/TableParts';
import { getHeadBackground } from '../buildGridHeader';
import type { CellContent } from '../cellModel';
import type { Keep } from './useKeep';

interface ControlColumn {
  key: symbol;
  keep: Keep;
  isFrozen?: boolean;
  /** What the header of the column with the rows' controls shows. */
  head?: CellContent;
  /** Returns a row's control. Its props have to stay the same until something in them changes. */
  getControl: (row: BaseTableRow) => CellContent | undefined;
}

const CENTERED = { hAlign: 'CENTER', vAlign: 'CENTER' } as const;
const SMALL = { size: 'SMALL' } as const;

/** Puts a narrow column with a control for each row in front of the others. */
export function addControlColumn(
  { columns, header, body, isLightView = false, ...parts }: TableParts,
  { key, keep, isFrozen = columns[0]?.isFrozen, head, getControl }: ControlColumn,
): TableParts {
  const background = getHeadBackground(isLightView, isFrozen);
  const addCell = (row: BaseTableRow, content?: CellContent) => {
    const { Component, componentProps = {} } = content ?? {};
    return keep(row, [Component, background, ...Object.values(componentProps)], () => {
      const modifications = row.isHeader ? ({ ...CENTERED, background } as const) : CENTERED;
      return { ...row, controls: { ...row.controls, [key]: { content, modifications } } };
    });
  };
  return {
    ...parts,
    isLightView,
    columns: keep(columns, [isFrozen], () => [
      { key, isFrozen, isNarrow: true, modifications: SMALL },
      ...columns,
    ]),
    header: header && { ...header, rows: header.rows.map((row) => addCell(row, head)) },
    body: body.map((row) => (row.refs ? addCell(row, getControl(row)) : row)),
  };
}
