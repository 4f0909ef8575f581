export interface PlainRowsOptions<Line> {
  /** A long table with the class "c-measured-table". The rows stand between its `thead` and `tfoot`. */
  table: HTMLTableElement;
  /** The element that scrolls the table vertically. */
  scroller: HTMLElement;
  renderRow: (line: Line) => HTMLTableRowElement;
  /** Whether the table row of one line of data can be used for another line, perhaps after an update. */
  isSame: (line: Line, other: Line) => boolean;
  /** Whether the table row that shows a line of data has to be updated when this data changes. */
  needsUpdate?: (before: Line, after: Line) => boolean;
  updateRow?: (row: HTMLTableRowElement, line: Line) => void;
}

/** Rows that share a `tbody`, which the browser skips while it isn't visible. */
interface Section<Line> {
  body: HTMLTableSectionElement;
  lines: Line[];
  isRendered: boolean;
}

interface Entry<Line> {
  line: Line;
  /** The table row that shows the line of data; `undefined` until it is rendered. */
  row?: HTMLTableRowElement;
}

/** Rows up to this number of cells are rendered in advance, further rows when the user scrolls there. */
const MOST_CELLS = 200_000;
/**
 * The maximum number of rows in a `tbody`. Before each paint, the browser checks whether each `tbody` is
 * visible, so there mustn't be too many; but in a visible one, it checks each row.
 */
const MOST_ROWS = 120;
const SECTION_CELLS = 1000;
/** How long rows are rendered before the browser can paint again, in ms. */
const SLICE = 12;

/**
 * Renders the rows of a very long table, without a component for each. Visible rows come first, the others
 * between frames. After a change, only the rows that it concerns are rendered.
 */
export class PlainRows<Line> {
  lines: readonly Line[] = [];
  private sections: Section<Line>[] = [];
  private readonly owners = new WeakMap<Element, Section<Line>>();
  private readonly observer: IntersectionObserver;
  private timer = 0;
  private rowHeight = 0;
  /** The table's scroll position at the last scroll event. Reading the current one would force a layout. */
  private scrollTop = 0;
  private cellCount = 1;

  constructor(private readonly options: PlainRowsOptions<Line>) {
    const renderNear = (entries: IntersectionObserverEntry[]) => {
      for (const { isIntersecting, target } of entries) {
        const section = this.owners.get(target);
        if (isIntersecting && section) this.render(section);
      }
    };
    const room = { root: options.scroller, rootMargin: '100% 0px' };
    this.observer = new IntersectionObserver(renderNear, room);
    options.scroller.addEventListener('scroll', this.followScroll, { passive: true });
    window.addEventListener('beforeprint', this.renderAll);
  }

  end() {
    clearTimeout(this.timer);
    this.observer.disconnect();
    this.options.scroller.removeEventListener('scroll', this.followScroll);
    window.removeEventListener('beforeprint', this.renderAll);
    for (const { body } of this.sections) body.remove();
    this.sections = [];
    this.lines = [];
  }

  /** Sets the data of all rows. Rows whose data is the same stay, unless `isAnew` is set. */
  setLines(lines: readonly Line[], { isAnew = false, cellCount = this.cellCount } = {}) {
    this.cellCount = cellCount;
    const before = this.lines;
    const { start, end, outdated } = isAnew
      ? { start: 0, end: 0, outdated: [] }
      : this.findSame(before, lines);
    this.lines = lines;
    if (start + end < Math.max(before.length, lines.length)) {
      this.replace(start, before.length - end, lines.slice(start, lines.length - end));
      this.renderRest();
    }
    for (const index of outdated) {
      const row = this.getRow(index);
      if (row) this.options.updateRow?.(row, lines[index] as Line);
    }
  }

  /** The table row for a line of data, which is rendered now if it wasn't yet. */
  getRow(index: number): HTMLTableRowElement | undefined {
    let start = 0;
    for (const section of this.sections) {
      if (index < start + section.lines.length) {
        this.render(section);
        return section.body.rows[index - start];
      }
      start += section.lines.length;
    }
    return undefined;
  }

  /** The index of the line of data that a table row shows, or -1 if the row isn't in this table. */
  getIndex(row: HTMLTableRowElement) {
    let start = 0;
    for (const { body, lines } of this.sections) {
      if (body === row.parentElement) return start + row.sectionRowIndex;
      start += lines.length;
    }
    return -1;
  }

  /** How many lines of data a change has left the same at the beginning, and how many at the end. */
  private findSame(before: readonly Line[], after: readonly Line[]) {
    const { isSame, needsUpdate } = this.options;
    const most = Math.min(before.length, after.length);
    const outdated: number[] = [];
    const isSameAt = (one: number, other: number) => {
      const [line, next] = [before[one] as Line, after[other] as Line];
      if (!isSame(line, next)) return false;
      if (needsUpdate?.(line, next)) outdated.push(other);
      return true;
    };
    let start = 0;
    while (start < most && isSameAt(start, start)) start++;
    let end = 0;
    while (end < most - start && isSameAt(before.length - 1 - end, after.length - 1 - end)) end++;
    return { start, end, outdated };
  }

  private replace(from: number, to: number, added: readonly Line[]) {
    const { first, last, start, end } = this.findSections(from, to);
    const size = Math.min(MOST_ROWS, Math.ceil(SECTION_CELLS / this.cellCount));
    const section = this.sections[first];
    const count = (section?.lines.length ?? 0) + added.length - (to - from);
    if (section && last === first + 1 && count > 0 && count <= 2 * size) {
      this.change(section, from - start, to - start, added);
      return;
    }
    const lastStart = end - (this.sections[last - 1]?.lines.length ?? 0);
    const entries = [
      ...added.map((line): Entry<Line> => ({ line })),
      ...takeRows(this.sections[last - 1], to - lastStart),
    ];
    // Whether the first changed `tbody` keeps its rows above the change, and with them the focus.
    const isFirstKept = section && from > start;
    if (isFirstKept) this.change(section, from - start, section.lines.length, []);
    const firstGone = isFirstKept ? first + 1 : first;
    for (const { body } of this.sections.slice(firstGone, last)) {
      this.observer.unobserve(body);
      body.remove();
    }
    const sections: Section<Line>[] = [];
    for (let at = 0; at < entries.length; at += size) {
      const own = entries.slice(at, at + size);
      sections.push(
        this.createSection(own, this.isInSight(from + at, from + at + own.length, from)),
      );
    }
    const bodies = document.createDocumentFragment();
    bodies.append(...sections.map(({ body }) => body));
    const { table } = this.options;
    table.insertBefore(bodies, this.sections[last]?.body ?? table.tFoot);
    this.sections = [
      ...this.sections.slice(0, firstGone),
      ...sections,
      ...this.sections.slice(last),
    ];
    for (const { isRendered, body } of sections) if (!isRendered) this.observer.observe(body);
    this.measureRow();
  }

  /** The `tbody` sections with the rows between two positions: at least one, unless there are none. */
  private findSections(from: number, to: number) {
    const getSize = (index: number) => this.sections[index]?.lines.length ?? 0;
    let [first, start] = [0, 0];
    while (first < this.sections.length - 1 && start + getSize(first) <= from) {
      start += getSize(first++);
    }
    let [last, end] = [first, start];
    while (last < this.sections.length && (end < to || last === first)) end += getSize(last++);
    return { first, last, start, end };
  }

  /** Replaces lines of data within a section of the table. */
  private change(section: Section<Line>, from: number, to: number, added: readonly Line[]) {
    const { body, lines, isRendered } = section;
    section.lines = [...lines.slice(0, from), ...added, ...lines.slice(to)];
    body.style.setProperty('--rows', String(section.lines.length));
    if (!isRendered) return;
    for (const row of [...body.rows].slice(from, to)) row.remove();
    const rows = document.createDocumentFragment();
    rows.append(...added.map(this.options.renderRow));
    body.insertBefore(rows, body.rows[from] ?? null);
  }

  private createSection(entries: readonly Entry<Line>[], isInSight: boolean) {
    const lines = entries.map(({ line }) => line);
    const section = { body: document.createElement('tbody'), lines, isRendered: false };
    section.body.style.setProperty('--rows', String(lines.length));
    section.body.dataset.arriving = '';
    this.owners.set(section.body, section);
    if (isInSight || entries.some(({ row }) => row)) this.render(section, entries);
    return section;
  }

  /** Whether some of the lines may be visible right after a change that begins at the line `changed`. */
  private isInSight(from: number, to: number, changed: number) {
    const height = this.rowHeight || 24;
    const last = Math.max(0, this.lines.length - 1);
    const first = Math.min(Math.max(Math.floor(this.scrollTop / height), changed), last);
    return to > first && from <= first + window.innerHeight / height;
  }

  /** Measures the row height, by which the browser estimates rows that were never visible. */
  private measureRow() {
    const row = this.sections.find(({ isRendered }) => isRendered)?.body.rows[0];
    if (this.rowHeight || !row) return;
    const parts = [row, row.parentElement as HTMLElement];
    for (const { style } of parts) style.contentVisibility = 'visible';
    this.rowHeight = row.getBoundingClientRect().height;
    for (const { style } of parts) style.contentVisibility = '';
    if (this.rowHeight) this.options.table.style.setProperty('--row-height', `${this.rowHeight}px`);
  }

  private render(section: Section<Line>, entries?: readonly Entry<Line>[]) {
    if (section.isRendered) return;
    section.isRendered = true;
    const { body, lines } = section;
    const { renderRow } = this.options;
    body.append(...lines.map((line, index) => entries?.[index]?.row ?? renderRow(line)));
    delete body.dataset.arriving;
    this.observer.unobserve(body);
  }

  /** Renders the remaining rows in short steps, from the top down, so that the page stays responsive. */
  private renderRest() {
    clearTimeout(this.timer);
    const most = MOST_CELLS / this.cellCount;
    let [at, count] = [0, 0];
    const renderSlice = () => {
      const end = performance.now() + SLICE;
      for (; count < most && performance.now() < end; at++) {
        const section = this.sections[at];
        if (!section) return;
        count += section.lines.length;
        this.render(section);
      }
      if (count < most) this.timer = window.setTimeout(renderSlice);
    };
    this.timer = window.setTimeout(renderSlice);
  }

  private readonly renderAll = () => {
    clearTimeout(this.timer);
    for (const section of this.sections) this.render(section);
  };

  private readonly followScroll = () => {
    this.scrollTop = this.options.scroller.scrollTop;
  };
}

function takeRows<Line>(section: Section<Line> | undefined, from: number) {
  return (section?.lines.slice(from) ?? []).map((line, index): Entry<Line> => {
    return { line, row: section?.body.rows[from + index] };
  });
}
