import { SECTION_SIZE } from '../longTable/planRows';

export interface PlainRowsOptions<Line> {
  /** Of the class "c-measured-table", as a long table. Its head comes before the rows, its foot after. */
  table: HTMLTableElement;
  /** The box that scrolls in height. */
  scroller: HTMLElement;
  drawRow: (line: Line) => HTMLTableRowElement;
  /** Whether the row of one line does for the other, too. */
  isSame: (line: Line, other: Line) => boolean;
}

/** Rows that share a `tbody`, which the browser skips while it is out of sight. */
interface Section<Line> {
  body: HTMLTableSectionElement;
  lines: Line[];
  isDrawn: boolean;
}

interface Entry<Line> {
  line: Line;
  /** Absent while it isn't drawn. */
  row?: Element;
}

/** All rows up to so many cells stand in the page; what goes beyond comes as one scrolls to it. */
const MOST_CELLS = 200_000;
/** In ms: so long the page may be at work between two frames. */
const SLICE = 12;

/**
 * The rows of a very long table, without a component for each. A screenful comes at once, the others
 * between frames; a change touches the rows that it is about.
 */
export class PlainRows<Line> {
  lines: readonly Line[] = [];
  private sections: Section<Line>[] = [];
  private readonly owners = new WeakMap<Element, Section<Line>>();
  private readonly observer: IntersectionObserver;
  private timer = 0;
  private rowHeight = 0;
  private cellCount = 0;

  constructor(private readonly options: PlainRowsOptions<Line>) {
    const drawNear = (entries: IntersectionObserverEntry[]) => {
      for (const { isIntersecting, target } of entries) {
        const section = this.owners.get(target);
        if (isIntersecting && section) this.draw(section);
      }
    };
    const room = { root: options.scroller, rootMargin: '100% 0px' };
    this.observer = new IntersectionObserver(drawNear, room);
    window.addEventListener('beforeprint', this.drawAll);
  }

  end() {
    clearTimeout(this.timer);
    this.observer.disconnect();
    window.removeEventListener('beforeprint', this.drawAll);
    for (const { body } of this.sections) body.remove();
    this.sections = [];
    this.lines = [];
  }

  /** Rows of lines that are the same stay, unless all are to be drawn anew. */
  setLines(lines: readonly Line[], { isAnew = false } = {}) {
    const before = this.lines;
    const { start, end } = isAnew ? { start: 0, end: 0 } : this.findSame(before, lines);
    this.lines = lines;
    if (start + end === before.length && start + end === lines.length) return;
    this.replace(start, before.length - end, lines.slice(start, lines.length - end));
    this.drawRest();
  }

  /** Draws it, if it isn't there yet. */
  getRow(index: number): HTMLTableRowElement | undefined {
    let start = 0;
    for (const section of this.sections) {
      if (index < start + section.lines.length) {
        this.draw(section);
        return section.body.rows[index - start];
      }
      start += section.lines.length;
    }
    return undefined;
  }

  /** The place of a row's line; -1 for a row that isn't of these. */
  getIndex(row: HTMLTableRowElement) {
    let start = 0;
    for (const { body, lines } of this.sections) {
      if (body === row.parentElement) return start + row.sectionRowIndex;
      start += lines.length;
    }
    return -1;
  }

  private findSame(before: readonly Line[], after: readonly Line[]) {
    const { isSame } = this.options;
    const most = Math.min(before.length, after.length);
    let start = 0;
    while (start < most && isSame(before[start]!, after[start]!)) start++;
    let end = 0;
    while (end < most - start && isSame(before.at(-1 - end)!, after.at(-1 - end)!)) end++;
    return { start, end };
  }

  /** The rows beside them join the new ones, so that no section stays almost empty. */
  private replace(from: number, to: number, added: readonly Line[]) {
    const { table, scroller } = this.options;
    const firstInSight = this.rowHeight ? Math.floor(scroller.scrollTop / this.rowHeight) : 0;
    const { first, last, start, end } = this.findSections(from, to);
    const old = this.sections.slice(first, last);
    const lastStart = end - (old.at(-1)?.lines.length ?? 0);
    const entries = [
      ...takeRows(old[0], 0, from - start),
      ...added.map((line): Entry<Line> => ({ line })),
      ...takeRows(old.at(-1), to - lastStart),
    ];
    for (const { body } of old) {
      this.observer.unobserve(body);
      body.remove();
    }

    const screenful = Math.ceil(window.innerHeight / (this.rowHeight || 24));
    const wanted = Math.min(Math.max(firstInSight, from) - start, entries.length - 1);
    const sections: Section<Line>[] = [];
    const bodies = document.createDocumentFragment();
    for (let at = 0; at < entries.length; at += SECTION_SIZE) {
      const own = entries.slice(at, at + SECTION_SIZE);
      const section = this.createSection(own.map(({ line }) => line));
      sections.push(section);
      bodies.append(section.body);
      const isInSight = at + own.length > wanted && at <= wanted + screenful;
      if (isInSight || own.some(({ row }) => row)) this.draw(section, own);
    }
    table.insertBefore(bodies, this.sections[last]?.body ?? table.tFoot);
    this.sections = [...this.sections.slice(0, first), ...sections, ...this.sections.slice(last)];
    for (const section of sections) if (!section.isDrawn) this.observer.observe(section.body);
    this.measureRow();
  }

  /** Those with lines from one place to another; at least one, if there is any. */
  private findSections(from: number, to: number) {
    let [first, start] = [0, 0];
    while (first < this.sections.length - 1 && start + this.sections[first]!.lines.length <= from) {
      start += this.sections[first++]!.lines.length;
    }
    let [last, end] = [first, start];
    while (last < this.sections.length && (end < to || last === first)) {
      end += this.sections[last++]!.lines.length;
    }
    return { first, last, start, end };
  }

  private createSection(lines: Line[]): Section<Line> {
    const section = { body: document.createElement('tbody'), lines, isDrawn: false };
    section.body.style.setProperty('--rows', String(lines.length));
    section.body.dataset.arriving = '';
    this.owners.set(section.body, section);
    return section;
  }

  /** By it the browser reckons the rows that were never in sight. */
  private measureRow() {
    const drawn = this.sections.find(({ isDrawn }) => isDrawn);
    if (this.rowHeight || !drawn) return;
    this.rowHeight = drawn.body.offsetHeight / drawn.lines.length;
    if (this.rowHeight) this.options.table.style.setProperty('--row-height', `${this.rowHeight}px`);
  }

  private draw(section: Section<Line>, entries?: readonly Entry<Line>[]) {
    if (section.isDrawn) return;
    section.isDrawn = true;
    const { body, lines } = section;
    const { drawRow } = this.options;
    body.append(...lines.map((line, index) => entries?.[index]?.row ?? drawRow(line)));
    delete body.dataset.arriving;
    this.observer.unobserve(body);
    this.cellCount = body.rows[0]?.cells.length ?? 0;
  }

  /** Between frames, from the first on. */
  private drawRest() {
    clearTimeout(this.timer);
    const most = MOST_CELLS / (this.cellCount || 1);
    let at = 0;
    let count = 0;
    const drawSlice = () => {
      const end = performance.now() + SLICE;
      while (at < this.sections.length && count < most && performance.now() < end) {
        const section = this.sections[at++]!;
        count += section.lines.length;
        this.draw(section);
      }
      if (at < this.sections.length && count < most) this.timer = window.setTimeout(drawSlice);
    };
    this.timer = window.setTimeout(drawSlice);
  }

  private readonly drawAll = () => {
    clearTimeout(this.timer);
    for (const section of this.sections) this.draw(section);
  };
}

function takeRows<Line>(section: Section<Line> | undefined, from: number, to?: number) {
  return (section?.lines.slice(from, to) ?? []).map((line, index): Entry<Line> => {
    return { line, row: section?.body.rows[from + index] };
  });
}
