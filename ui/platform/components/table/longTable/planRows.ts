/** So many rows are skipped together while they are out of sight. A table of no more rows stays an ordinary one. */
export const SECTION_SIZE = 50;

/** Rows that share a `tbody`. */
interface Section {
  id: number;
  keys: readonly string[];
}

/** Which rows stand together, and which are drawn by now. */
export interface RowPlan {
  /** Counts the pages of data: a page is new when most of its rows are. */
  page: number;
  isLong: boolean;
  sections: readonly Section[];
  /** The rows of this page, also those that are away, as in a folded group or after a search. */
  known: ReadonlySet<string>;
  /** The section of each row. */
  places: ReadonlyMap<string, number>;
  drawn: ReadonlySet<string>;
}

interface PlanOptions {
  /** How many new rows are drawn at once. */
  screenful: number;
  /** The rows of a short table come bit by bit, too. */
  isScreenfulFirst?: boolean;
  /** Rows that are drawn with them, wherever they stand, when others have yet to come. */
  findWidest?: () => readonly string[];
}

/** Plans the rows of a list. Those that were there keep their place, and what is drawn stays. */
export function planRows(
  keys: readonly string[],
  { screenful, isScreenfulFirst = false, findWidest = () => [] }: PlanOptions,
  before?: RowPlan,
): RowPlan {
  const added = keys.filter((key) => !before?.known.has(key));
  const isNewPage = !before || added.length * 2 > keys.length;
  // A table that loses some rows keeps its form.
  const isLong = keys.length > SECTION_SIZE || (!isNewPage && before.isLong);
  const sections = splitRows(keys, before);
  const places = new Map(sections.flatMap(({ id, keys }) => keys.map((key) => [key, id] as const)));
  const isDrawn = (key: string) =>
    before?.drawn.has(key) && before.places.get(key) === places.get(key);
  const isInParts = isLong || isScreenfulFirst;
  const plan = {
    page: (before?.page ?? 0) + (isNewPage ? 1 : 0),
    known: isNewPage ? new Set(keys) : new Set([...before.known, ...added]),
    isLong,
    sections,
    places,
    drawn: new Set(isInParts ? keys.filter(isDrawn) : keys),
  };
  if (!isInParts) return plan;
  const next = drawMore(plan, screenful);
  return isAllDrawn(next) ? next : { ...next, drawn: new Set([...next.drawn, ...findWidest()]) };
}

export const isAllDrawn = ({ drawn, places }: RowPlan) => drawn.size >= places.size;

/** The same plan with the next rows drawn, in their order. */
export function drawMore(plan: RowPlan, count: number): RowPlan {
  const drawn = new Set(plan.drawn);
  const goal = Math.min(drawn.size + count, plan.places.size);
  for (const key of plan.places.keys()) {
    if (drawn.size >= goal) break;
    drawn.add(key);
  }
  return { ...plan, drawn };
}

/**
 * A row that changed its section would be drawn anew, and lose what is being typed in it. So new rows
 * join the section before them, which grows to twice its size before the next one begins.
 */
function splitRows(keys: readonly string[], before?: RowPlan) {
  const sections: { id: number; keys: string[]; limit: number }[] = [];
  const taken = new Set<number>();
  let lastId = Math.max(0, ...(before?.sections.map(({ id }) => id) ?? []));
  const begin = (id: number, limit: number) => {
    taken.add(id);
    sections.push({ id, keys: [], limit });
  };
  for (const key of keys) {
    const last = sections.at(-1);
    const place = before?.places.get(key);
    if (place !== undefined && !taken.has(place)) {
      begin(place, 2 * SECTION_SIZE);
    } else if (!last || (place !== last.id && last.keys.length >= last.limit)) {
      lastId += 1;
      begin(lastId, SECTION_SIZE);
    }
    sections.at(-1)?.keys.push(key);
  }
  return sections;
}
