import { escapeText } from '../../core/text/escapeText';
import type { PointModel } from '../model/ChartModel';
import type { ChartTable as Table } from '../model/listTable';

/** Inline styles for content that only screen readers get: saved charts come without style sheets. */
export const HIDDEN =
  'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';
const SHOWN = 'position:absolute;inset:0;overflow:auto';

const STEPS: Record<string, [rows: number, columns: number]> = {
  ArrowUp: [-1, 0],
  ArrowDown: [1, 0],
  ArrowLeft: [0, -1],
  ArrowRight: [0, 1],
};

interface TableActions {
  onFocus: (point: PointModel) => void;
  onBlur: () => void;
  onPress: (point: PointModel) => void;
}

interface TableContent {
  title: string;
  table: Table;
  write: (point: PointModel) => string;
  canPress: (point: PointModel) => boolean;
  /** Whether the table replaces a chart that can't be drawn. */
  isVisible: boolean;
}

/**
 * If a chart's table for screen readers has more rows than this, the table is written only after the chart is
 * drawn, so that the chart appears sooner.
 */
const MANY_ROWS = 200;

export interface CellPlace {
  row: number;
  column: number;
}

/** A chart's values as a table for keyboard and screen readers. Arrow keys move between its cells. */
export class ChartTable {
  readonly element = document.createElement('div');
  private table?: Table;
  private markup = '';
  /** Writes the rows of the chart's table for screen readers, in long tables only once the chart is drawn. */
  private finish?: () => void;

  constructor(actions: TableActions) {
    this.element.addEventListener('keydown', this.move);
    this.element.addEventListener('focusin', ({ target, relatedTarget }) => {
      const point = this.findPoint(target);
      this.makeStop(target as HTMLElement);
      // Scrolls the whole chart into view, unless the cell gets its focus back after a new drawing.
      if (relatedTarget) this.element.parentElement?.scrollIntoView({ block: 'nearest' });
      if (point) actions.onFocus(point);
    });
    this.element.addEventListener('focusout', actions.onBlur);
    this.element.addEventListener('click', ({ target }) => {
      const point = this.findPoint(target);
      if (point && target instanceof HTMLButtonElement) actions.onPress(point);
    });
  }

  show(content: TableContent) {
    this.table = content.table;
    this.element.style.cssText = content.isVisible ? SHOWN : HIDDEN;
    const finish = () => {
      if (this.finish === finish) this.write(content);
    };
    this.finish = finish;
    if (content.table.rows.length > MANY_ROWS && !this.focusedPlace) setTimeout(finish);
    else finish();
  }

  private write(content: TableContent) {
    this.finish = undefined;
    const markup = writeTable(content);
    if (markup === this.markup) return;
    const place = this.focusedPlace;
    this.markup = markup;
    this.element.innerHTML = markup;
    this.focus(place);
  }

  /** Which cell of the chart's table has the focus, so that a new drawing can give it back. */
  get focusedPlace(): CellPlace | undefined {
    const cell = this.element.contains(document.activeElement) && document.activeElement;
    return cell ? readPlace(cell) : undefined;
  }

  focus(place: CellPlace | undefined) {
    if (!place) return;
    this.finish?.();
    const cell = this.findCell(place) ?? this.findCell({ row: 0, column: 0 });
    cell?.focus({ preventScroll: true });
  }

  private findCell({ row, column }: CellPlace) {
    return this.element.querySelector<HTMLElement>(`[data-cell="${row},${column}"]`);
  }

  private findPoint(target: EventTarget | null) {
    const place = target instanceof Element ? readPlace(target) : undefined;
    return place && this.table?.rows[place.row]?.cells[place.column]?.point;
  }

  private makeStop(cell: HTMLElement) {
    for (const stop of this.element.querySelectorAll<HTMLElement>('[tabindex="0"]')) {
      stop.tabIndex = -1;
    }
    cell.tabIndex = 0;
  }

  private move = (event: KeyboardEvent) => {
    const place = event.target instanceof Element && readPlace(event.target);
    if (!place || !this.table) return;
    const last = { row: this.table.rows.length - 1, column: this.table.heads.length - 2 };
    const [rows, columns] = STEPS[event.key] ?? [0, 0];
    const next = { row: place.row + rows, column: place.column + columns };
    if (event.key === 'Home') next.column = 0;
    else if (event.key === 'End') next.column = last.column;
    else if (!STEPS[event.key]) return;
    event.preventDefault();
    event.stopPropagation();
    this.findCell(next)?.focus({ preventScroll: true });
  };
}

function readPlace(cell: Element): CellPlace | undefined {
  const [row, column] = cell.getAttribute('data-cell')?.split(',').map(Number) ?? [];
  return row === undefined || column === undefined ? undefined : { row, column };
}

function writeTable({ title, table, write, canPress }: TableContent) {
  const heads = table.heads.map((head) => `<th scope="col">${escapeText(head)}</th>`);
  const rows = table.rows.map(({ name, cells }, row) => {
    const columns = cells.map(({ point, text: part }, column) => {
      const place = `data-cell="${row},${column}" tabindex="${row || column ? -1 : 0}"`;
      const text = point ? escapeText(part ?? write(point)) : '–';
      return point && canPress(point)
        ? `<td role="gridcell"><button type="button" ${place}>${text}</button></td>`
        : `<td role="gridcell" ${place}>${text}</td>`;
    });
    return `<tr><th scope="row">${escapeText(name)}</th>${columns.join('')}</tr>`;
  });
  return `<table role="grid" class="c-chart-table"><caption>${escapeText(title)}</caption><thead><tr>${heads.join('')}</tr></thead><tbody>${rows.join('')}</tbody></table>`;
}
